import { MessageManager } from './MessageManager';
import { PersonalMessageManager } from './PersonalMessageManager';
import { TypedMessageManager } from './TypedMessageManager';

const from = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const meta = { url: 'https://shop.test', title: 'Shop' };

it('puts a request before the user and answers with the signature', async () => {
  const manager = new PersonalMessageManager();
  const shown = new Promise<any>(resolve => manager.hub.once('unapprovedMessage', resolve));
  const signature = manager.addUnapprovedMessageAsync({ data: 'hello', from, origin: 'shop.test', meta });
  const params = await shown;
  expect(params).toEqual({
    data: '0x68656c6c6f',
    from,
    origin: 'shop.test',
    meta,
    vexelId: expect.any(String),
  });
  expect(manager.state.unapprovedMessagesCount).toBe(1);

  // What is signed is what was asked for, whatever the screen hands back.
  const approved = await manager.approveMessage({ ...params, data: '0x00' });
  expect(approved).toEqual({ data: '0x68656c6c6f', from, origin: 'shop.test', meta });
  manager.setMessageStatusSigned(params.vexelId, '0xsigned');
  expect(await signature).toBe('0xsigned');
  expect(manager.state).toEqual({ unapprovedMessages: {}, unapprovedMessagesCount: 0 });
  await expect(manager.approveMessage(params)).rejects.toThrow('ended');
});

it('tells whoever asked that the user declined', async () => {
  const manager = new MessageManager();
  manager.hub.once('unapprovedMessage', ({ vexelId }) => manager.rejectMessage(vexelId));
  const declined = manager.addUnapprovedMessageAsync({ data: `0x${'ab'.repeat(32)}`, from });
  await expect(declined).rejects.toMatchObject({
    code: 4001,
    message: expect.stringMatching(/user denied/i),
  });
});

it('refuses what could not be signed, before anybody is asked', async () => {
  const typed = new TypedMessageManager();
  const show = jest.fn();
  typed.hub.on('unapprovedMessage', show);
  await expect(typed.addUnapprovedMessageAsync({ data: '{}', from }, 'V4')).rejects.toMatchObject({
    code: -32602,
  });
  await expect(typed.addUnapprovedMessageAsync({ data: [], from }, 'V1')).rejects.toThrow('list');
  const good = { data: [{ type: 'string', name: 'a', value: 'b' }], from: 'me' };
  await expect(typed.addUnapprovedMessageAsync(good, 'V1')).rejects.toThrow('address');
  await expect(new MessageManager().addUnapprovedMessageAsync({ data: '0x12', from })).rejects.toThrow(
    '32 byte',
  );
  expect(show).not.toHaveBeenCalled();
});
