import { Subject } from 'rxjs';
import { FileSender } from './file-sender';

const photo = (name: string, lastModified = 1) => new File(['photo'], name, { lastModified });

it('sends one file after the other, and again only what is missing', () => {
  const requests: { name: string; answer: Subject<null> }[] = [];
  const request = ({ name }: File) => {
    const answer = new Subject<null>();
    requests.push({ name, answer });
    return answer;
  };
  const sender = new FileSender();
  const failures: string[][] = [];
  const send = (...files: File[]) =>
    sender.sendMissing(files, request).subscribe((failed) => failures.push(failed.map(({ name }) => name)));
  const sent = () => requests.map(({ name }) => name);

  send(photo('plate.jpg'), photo('tray.jpg'), photo('table.jpg'));
  expect(sent()).toEqual(['plate.jpg']);
  requests[0].answer.complete();
  requests[1].answer.error(new Error('503'));
  requests[2].answer.complete();
  expect(failures).toEqual([['tray.jpg']]);

  send(photo('plate.jpg'), photo('tray.jpg'), photo('table.jpg', 2));
  requests[3].answer.complete();
  requests[4].answer.complete();
  expect(sent().slice(3)).toEqual(['tray.jpg', 'table.jpg']);
  expect(failures).toEqual([['tray.jpg'], []]);
});
