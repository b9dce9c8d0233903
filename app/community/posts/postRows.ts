import type { PostRecord } from 'app/service/records/community';

/** Rows of two, with each post once: a post that is published meanwhile pushes a known one onto the next page. */
export function postRows(posts: PostRecord[]): PostRecord[][] {
  const seen = new Set<string>();
  const rows: PostRecord[][] = [];
  for (const post of posts) {
    const id = String(post.postId);
    if (seen.has(id)) continue;
    if (seen.size % 2) rows[rows.length - 1].push(post);
    else rows.push([post]);
    seen.add(id);
  }
  return rows;
}
