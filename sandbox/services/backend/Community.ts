import { firstPosts, people } from '../../market/firstPosts';
import { stock } from '../../market/stock';

/** Whoever writes: an account, or one of those that the world begins with. */
export interface Member {
  userId: number;
  userName: string;
  introduce: string;
  image: string;
  isInstitution?: boolean;
}

interface Writing {
  author: Member;
  content: string;
  time: number;
}

interface Post extends Writing {
  postId: number;
  title: string;
  images: string[];
  productId?: number;
  /** The newest first. */
  comments: Writing[];
}

const HOUR = 3_600_000;

/** The back end stands in Japan, and writes its times so. */
const inTokyo = (time: number) => new Date(time + 9 * HOUR).toISOString().replace('Z', '+09:00');

/** Name and picture are the author's present ones, also on what they wrote long ago. */
export const commentRecord = ({ author, content, time }: Writing) => ({
  authorId: author.userId,
  authorName: author.userName,
  authorImg: author.image,
  createTime: inTokyo(time),
  content,
});

export const postRecord = (post: Post) => ({
  ...commentRecord(post),
  postId: post.postId,
  title: post.title,
  images: post.images.join(';'),
  isInstitution: post.author.isInstitution ? 1 : 0,
  withGoodId: post.productId ?? 0,
  productId: post.productId,
});

/** The posts of one world, and the authors of the first ones. */
export class Community {
  readonly founders: Member[];
  /** The newest first. */
  readonly posts: Post[];

  /** `files` is where the back end serves its static pictures. */
  constructor(files: string) {
    const members = new Map<string | number, Member>();
    const join = (key: string | number, member: Omit<Member, 'userId'>) =>
      members.set(key, { ...member, userId: members.size + 1 });
    for (const [key, { name, introduce }] of Object.entries(people))
      join(key, { userName: name, introduce, image: `${files}/community/people/${key}.png` });
    for (const { id, name, introduction } of stock)
      join(id, {
        userName: name,
        introduce: introduction,
        image: `${files}/shop/institution/${id}.png`,
        isInstitution: true,
      });
    this.founders = [...members.values()];

    this.posts = firstPosts.map(({ by, title, content, shows, comments }, index) => {
      const postId = firstPosts.length - index;
      const time = Date.now() - (5 + index * 19.37) * HOUR;
      const fileOf = (picture: string) =>
        picture === 'video' ? 'heron.mp4' : `${postId}/${picture.replace(' ', '/')}.png`;
      return {
        postId,
        title,
        content,
        time,
        author: members.get(by)!,
        ...(typeof shows === 'number'
          ? { productId: shows, images: [`${files}/shop/product/${shows}/main.png`] }
          : { images: shows.map(picture => `${files}/community/${fileOf(picture)}`) }),
        comments: comments.map(([who, words], turn) => ({
          author: members.get(who)!,
          content: words,
          time: time + (4 - turn * 1.13) * HOUR,
        })),
      };
    });
  }

  find(postId: unknown): Post | undefined {
    return this.posts.find(post => String(post.postId) === String(postId));
  }

  publish(post: Pick<Post, 'author' | 'title' | 'content' | 'images'>): void {
    this.posts.unshift({ ...post, postId: this.posts.length + 1, time: Date.now(), comments: [] });
  }
}
