import { readFileSync } from 'node:fs';
import path from 'node:path';
import { drawLandscape, type Landscape } from '../../market/drawLandscape';
import { people } from '../../market/firstPosts';
import { drawPng, toPng } from '../../pictures';
import { notFound, type Handler, type Service, type ServiceRequest } from '../../Service';
import type { World } from '../../World';
import type { Accounts } from './accounts';
import { commentRecord, Community, postRecord, type Member } from './Community';
import { declined, succeeded } from './envelopes';
import { serveFile } from './uploads';

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

function pageOf<Item>(all: Item[], { query }: ServiceRequest): Item[] {
  const size = Number(query.get('pageSize'));
  const first = Number(query.get('currentPage')) * size;
  return all.slice(first, first + size);
}

/** The pictures and the video of the first posts. */
const mediaRoutes: Service['routes'] = {
  'GET /apps/static/community/heron.mp4': request =>
    serveFile(readFileSync(path.join(__dirname, '../../media/heron.mp4')), 'video/mp4', request),

  'GET /apps/static/community/people/:file': request => {
    const person = people[path.parse(request.params.file).name as keyof typeof people];
    return person
      ? serveFile(drawPng({ ...person, width: 128, height: 128, round: true }), 'image/png', request)
      : notFound();
  },

  'GET /apps/static/community/:post/:light/:file': request => {
    const { post, light, file } = request.params;
    const landscape = { light, shape: path.parse(file).name } as Landscape;
    return serveFile(toPng(drawLandscape(post + light + file, landscape)), 'image/png', request);
  },
};

/** Posts, comments and the profiles of their authors. */
export function postRoutes(world: World, accounts: Accounts): Service['routes'] {
  const community = new Community(`${world.url}/backend/apps/static`);

  const signedIn =
    (answer: (author: Member, sent: Record<string, unknown>) => unknown): Handler =>
    request => {
      const author = accounts.caller(request);
      return author ? answer(author, request.json()) : declined('Please log in first');
    };

  const userPage = (member: Member | undefined) => {
    if (!member) return {};
    const posts = community.posts.filter(({ author }) => author === member).map(postRecord);
    return { data: { image: member.image, userName: member.userName, introduce: member.introduce, posts } };
  };

  const search = (words: string) => ({
    data: community.posts
      .filter(({ title, content }) => `${title}\n${content}`.toLowerCase().includes(words.toLowerCase()))
      .map(postRecord),
  });

  return {
    ...mediaRoutes,

    // A search for the word "index" has this path too, but names no page.
    'GET /posts/index': request =>
      request.query.has('currentPage')
        ? { data: pageOf(community.posts, request).map(postRecord) }
        : search('index'),
    'GET /posts/:words': ({ params }) => search(params.words),

    'GET /posts/id/:id': ({ params }) => {
      const post = community.find(params.id);
      return { data: post && postRecord(post) };
    },

    'POST /posts/put': signedIn((author, { title, content, images }) => {
      if (!isText(title) || !isText(content) || !Array.isArray(images) || !images.every(isText))
        return declined('The post is incomplete');
      community.publish({ author, title, content, images });
      return succeeded();
    }),

    'GET /comment/in/post/:id': request => ({
      data: pageOf(community.find(request.params.id)?.comments ?? [], request).map(commentRecord),
    }),

    'POST /comment/put': signedIn((author, { content, reply_post_id }) => {
      const post = community.find(reply_post_id);
      if (!post || !isText(content)) return declined('The comment is incomplete');
      post.comments.unshift({ author, content, time: Date.now() });
      return succeeded();
    }),

    'GET /userExtend/userIndexInfo': request => userPage(accounts.caller(request)),
    'GET /userExtend/otherUserIndexInfo/:id': ({ params }) =>
      userPage([...community.founders, ...accounts.all].find(({ userId }) => String(userId) === params.id)),

    'POST /userExtend/updateInfo': signedIn((member, sent) => {
      for (const field of ['userName', 'introduce', 'image'] as const) {
        const value = sent[field];
        if (isText(value)) member[field] = value;
      }
      return succeeded();
    }),
  };
}
