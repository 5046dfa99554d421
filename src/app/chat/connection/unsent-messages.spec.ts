import { TestBed } from '@angular/core/testing';
import { Channel, LocalMessage, MessageResponse, StreamChat, formatMessage } from 'stream-chat';
import { UnsentMessages } from './unsent-messages';

const messageOf = (id: string, created_at: string): LocalMessage =>
  formatMessage({ id, created_at, text: id, type: 'regular' });

describe('UnsentMessages', () => {
  const create = (userId: string, reportFailure: () => void = () => undefined) =>
    TestBed.runInInjectionContext(() => new UnsentMessages(userId, reportFailure));

  it('puts what is sent behind the latest message, even with a slow clock, and keeps it from others', async () => {
    const channel = new Channel(new StreamChat('key'), 'messaging', 'terrace', {});
    channel.state.last_message_at = new Date('2026-05-04T12:00:00Z');
    vi.spyOn(channel, 'sendMessage').mockRejectedValue(new Error('No connection.'));
    const unsentMessages = create('ana');
    await unsentMessages.send(channel, messageOf('late', '2026-05-04T11:50:00Z'));
    await unsentMessages.send(channel, messageOf('later', '2026-05-04T12:01:00Z'));
    expect(unsentMessages.messages().map(({ created_at }) => created_at.toISOString())).toEqual([
      '2026-05-04T12:00:00.001Z',
      '2026-05-04T12:01:00.000Z',
    ]);
    const next = create('bo');
    await next.restore();
    expect(next.messages()).toEqual([]);
  });

  it('shows once what has arrived although its answer was lost, also before the service tells of it', async () => {
    const client = new StreamChat('key');
    const channel = new Channel(client, 'messaging', 'terrace', {});
    const stored = {
      id: 'lost',
      created_at: '2026-05-04T12:00:00Z',
      text: 'lost',
      type: 'regular',
    } as MessageResponse;
    vi.spyOn(channel, 'sendMessage').mockRejectedValue(new Error('A message with ID lost already exists'));
    vi.spyOn(client, 'getMessage').mockResolvedValue({ message: stored } as never);
    await create('ana').send(channel, messageOf('lost', '2026-05-04T12:10:00Z'));
    channel.state.addMessageSorted(stored); // once there is a connection again
    expect(channel.state.messages.map(({ id }) => id)).toEqual(['lost']);
  });

  it('calls nothing unsent that has arrived before its answer got lost', async () => {
    const channel = new Channel(new StreamChat('key'), 'messaging', 'terrace', {});
    const reportFailure = vi.fn();
    const unsentMessages = create('ana', reportFailure);
    vi.spyOn(channel, 'sendMessage').mockImplementation(({ id }) => {
      channel.state.addMessageSorted(messageOf(id!, '2026-05-04T12:00:00Z'));
      unsentMessages.forgetReceived(channel);
      return Promise.reject(new Error('No connection.'));
    });
    await unsentMessages.send(channel, messageOf('arrived', '2026-05-04T12:00:00Z'));
    expect(reportFailure).not.toHaveBeenCalled();
  });
});
