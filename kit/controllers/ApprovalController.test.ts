import { ApprovalController, type ApprovalState } from './ApprovalController';
import { ControllerMessenger } from './ControllerMessenger';

it('settles each request once, and tells what is pending', async () => {
  const messenger = new ControllerMessenger();
  const counts: number[] = [];
  messenger.subscribe('ApprovalController:stateChange', (state: ApprovalState) =>
    counts.push(state.pendingApprovalCount),
  );
  const approvals = new ApprovalController({
    messenger: messenger.getRestricted({ name: 'ApprovalController' }),
  });
  const ask = (id: string) =>
    approvals.add({ id, origin: 'shop.test', type: 'CONNECT', requestData: { id } });

  const [first, second, third, fourth] = ['a', 'b', 'c', 'd'].map(ask);
  await expect(ask('a')).rejects.toThrow('pending already');
  expect(Object.keys(approvals.state.pendingApprovals)).toEqual(['a', 'b', 'c', 'd']);
  approvals.accept('a', true);
  expect(await first).toBe(true);
  expect(() => approvals.accept('a')).toThrow('No approval');
  approvals.reject('b', new Error('no'));
  await expect(second).rejects.toThrow('no');
  approvals.clear(new Error('closed'));
  await expect(third).rejects.toThrow('closed');
  await expect(fourth).rejects.toThrow('closed');
  expect(counts).toEqual([1, 2, 3, 4, 3, 2, 0]);
});

it('lets a controller speak only in its own name', () => {
  const restricted = new ControllerMessenger().getRestricted({ name: 'ApprovalController' });
  expect(() => restricted.publish('KeyringController:stateChange')).toThrow('may not');
});
