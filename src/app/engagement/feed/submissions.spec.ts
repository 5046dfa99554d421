import { toCommentChangesForm, toCommentForm, toPostChangesForm, toPostForm } from './submissions';

const file = (name: string, type: string) => new File([], name, { type });
const PICTURES = [file('soup.jpg', 'image/jpeg'), file('bread.png', 'image/png')];
const VIDEOS = [file('soup.mp4', 'video/mp4'), file('bread.mp4', 'video/mp4')];

const fieldsOf = (form: FormData) =>
  [...form].map(([name, value]) => `${name}=${value instanceof File ? value.name : value}`).join(' ');

describe('What the feed sends as a form', () => {
  const post = { title: 'Menu', content: 'New', mentioned_employee_ids: [7, 8] };

  it.each([
    {
      what: 'a post with pictures',
      form: toPostForm({ ...post, cover: PICTURES, files: [file('menu.pdf', 'application/pdf')] }),
      fields:
        'title=Menu content=New images[]=soup.jpg images[]=bread.png mentioned_employee_ids[]=7 mentioned_employee_ids[]=8 files[]=menu.pdf',
    },
    {
      what: 'a post with a video, of which there is one',
      form: toPostForm({ title: 'Menu', content: 'New', cover: VIDEOS }),
      fields: 'title=Menu content=New video_tmp=soup.mp4',
    },
    {
      what: 'what an edit takes away',
      form: toPostChangesForm({
        title: 'Menu',
        content: 'New',
        cover: [],
        removeFileIds: [1, 2],
        removeImageIds: [],
        removeVideoId: 3,
      }),
      fields: 'title=Menu content=New remove_file_ids[]=1 remove_file_ids[]=2 remove_video_id=3',
    },
    {
      what: 'a reply',
      form: toCommentForm('Thanks', 12, [7], { gif: '', images: PICTURES }),
      fields: 'comment=Thanks parent_id=12 mentioned_employee_ids[]=7 images[]=soup.jpg images[]=bread.png',
    },
    {
      what: 'an edited comment that has no GIF any more',
      form: toCommentChangesForm('Thanks', [], { removeImageIds: [4] }),
      fields: 'comment=Thanks gif_url= remove_image_ids[]=4',
    },
  ])('names the parts of $what', ({ form, fields }) => {
    expect(fieldsOf(form)).toBe(fields);
  });
});
