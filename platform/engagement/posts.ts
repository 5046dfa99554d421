/*
 * Creates, shows and changes single posts, and records who has read them. Creating and changing
 * share one step that writes the form onto the post in place and keeps its uploads. A film takes a
 * path of its own: its conversion goes on after the reply, and the post gets its video some
 * seconds later. Replies build on the one that lists use, with the full content and files added.
 */
import { setTimeout } from 'node:timers/promises';
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { createPost, rooms, type Post } from '../data/feed.ts';
import { keepUpload } from '../documents/documents.ts';
import { withFields } from '../input.ts';
import type { World } from '../world.ts';
import { findPost, postReply, type PostRequest } from './feed.ts';

/** Films are converted before they can be seen. */
const CONVERSION_MS = 5000;

const NO_SUCH_POST = { detail: 'No such post.' };

/** What the post drawer sends. Whatever is left out stays as it is. */
interface PostForm {
  title: string;
  content: string;
  'images[]'?: File[];
  video_tmp?: File;
  'files[]'?: File[];
  'remove_file_ids[]'?: string[];
  'remove_image_ids[]'?: string[];
  remove_video_id?: string;
}

const withPostForm = withFields({ title: 'string', content: 'string' });

function detailsReply(post: Post, request: FastifyRequest) {
  // The preview is taken out of the reply and serves as the content of posts that have none of
  // their own.
  const { preview_content, ...reply } = postReply(post, request);
  const { content = preview_content, files, files_compressed_url, readBy, author } = post;
  // A post without readBy asks for no confirmation, and authors aren't asked to confirm their own.
  return {
    ...reply,
    content,
    files,
    files_compressed_url,
    can_be_marked_as_read: !!readBy && author !== request.user.id,
    current_user_has_marked_as_read: readBy?.includes(request.user.id) ?? false,
  };
}

function write(post: Post, form: PostForm, world: World): void {
  const keep = (file: File) => ({ ...keepUpload(file, world), content_type: file.type });
  // The form sends ids as text, hence String. Without a list of ids everything is kept.
  const without = <Item extends { id: number }>(items: Item[], ids: string[] = []) =>
    items.filter(({ id }) => !ids.includes(String(id)));
  post.title = form.title;
  post.preview_content = form.content;
  // With content gone, replies fall back to the new preview_content; otherwise they would go on
  // showing the old text.
  delete post.content;
  // New pictures go behind the kept ones, so the first kept picture remains the image_url of the
  // post.
  post.images = [
    ...without(post.images, form['remove_image_ids[]']),
    ...(form['images[]'] ?? []).map((image) => keepUpload(image, world)),
  ];
  post.files = [...without(post.files, form['remove_file_ids[]']), ...(form['files[]'] ?? []).map(keep)];
  // Removal goes first, so a form that also brings a new film clears the old one at once and gets
  // the new one after the conversion.
  if (form.remove_video_id) post.video = null;
  // Not awaited, so the reply doesn't wait for the conversion.
  if (form.video_tmp) void convert(form.video_tmp, post, world);
}

/**
 * Everything before the await runs at once, so the film is kept right away, and only the post's
 * video is set 5000 ms later. Until then the post keeps the video it had, or null.
 */
async function convert(film: File, post: Post, world: World): Promise<void> {
  const { url } = keepUpload(film, world);
  await setTimeout(CONVERSION_MS);
  post.video = { url, type: 'uploaded' };
}

/** Posts one by one: read, written and confirmed. */
export const posts: FastifyPluginAsync = async (server) => {
  server.post<PostRequest & { Body: PostForm }>(
    '/v2/eng/rooms/:id/posts',
    withPostForm,
    ({ body, params, user, world }, reply) => {
      const room = rooms.find(({ id }) => String(id) === params.id);
      // An unknown room ends here too, with the same 403.
      if (!room?.publishing_allowed) return reply.code(403).send({ detail: 'Nobody may write there.' });
      const id = Math.max(...world.data.posts.map((post) => post.id)) + 1;
      // Starts out with blank texts that write fills in, and joins the list only after that.
      const post = createPost(id, 0, room, '', '', {
        author: user.id,
        created_at: new Date().toISOString(),
      });
      write(post, body, world);
      world.data.posts.unshift(post);
      return reply.code(201).send();
    },
  );

  server.get<PostRequest>('/v1/eng/posts/:id', (request, reply) => {
    const post = findPost(request);
    return post ? detailsReply(post, request) : reply.code(404).send(NO_SUCH_POST);
  });

  server.get<PostRequest>('/v1/eng/posts/:id/editable', (request, reply) => {
    const post = findPost(request);
    // A post that isn't found has an undefined author, which differs from the user's id, so it
    // gets the 403 as well.
    if (post?.author !== request.user.id) return reply.code(403).send({ detail: 'Not a post of yours.' });
    // The mentioned people aren't stored apart but read back from the content:
    // data-mention-id="12" gives 12.
    const { id, title, preview_content, content = preview_content, images, files, video } = post;
    return {
      id,
      title,
      content,
      images,
      files,
      video: video && { id, url: video.url, filename: 'film.mp4' },
      mentioned_employee_ids: [...content.matchAll(/data-mention-id="(\d+)"/g)].map(([, id]) => Number(id)),
    };
  });

  server.patch<PostRequest & { Body: PostForm }>('/v1/eng/posts/:id', withPostForm, (request, reply) => {
    const post = findPost(request);
    if (post?.author !== request.user.id) return reply.code(403).send({ detail: 'Not a post of yours.' });
    write(post, request.body, request.world);
    return detailsReply(post, request);
  });

  server.post<PostRequest>('/v1/eng/posts/:id/mark_as_read', (request, reply) => {
    const post = findPost(request);
    if (!post?.readBy) return reply.code(404).send(NO_SUCH_POST);
    // The Set keeps a second confirmation from adding the same id again.
    post.readBy = [...new Set([...post.readBy, request.user.id])];
    return reply.code(204).send();
  });
};
