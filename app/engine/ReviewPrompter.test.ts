import { canReview, requestReview } from 'platform/storeReview';
import { phone } from 'platform/testing/phone';
import { ReviewPrompter } from './ReviewPrompter';

jest.mock('platform/storeReview', () => ({ canReview: jest.fn(async () => true), requestReview: jest.fn() }));

const happen = async (times: number) => {
  for (let time = 0; time < times; time++) await ReviewPrompter.promptReview();
  await new Promise(setImmediate);
};

test('asks at the sixth good moment, and not again for a third of a year', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1.7e12);
  await happen(5);
  expect(requestReview).not.toHaveBeenCalled();
  await happen(1);
  expect(requestReview).toHaveBeenCalledTimes(1);
  await happen(7);
  expect(requestReview).toHaveBeenCalledTimes(1);
  now.mockReturnValue(1.7e12 + 10519200001);
  await happen(1);
  expect(requestReview).toHaveBeenCalledTimes(2);
  now.mockRestore();
});

test('asks by itself when the phone cannot', async () => {
  const navigate = jest.fn();
  ReviewPrompter.navigationRef = { current: { navigate } };
  jest.mocked(requestReview).mockRejectedValueOnce(new Error('No store'));
  await happen(6);
  expect(navigate).toHaveBeenCalledWith('ReviewModal');
  await ReviewPrompter.openFallbackStoreReview();
  expect(phone.opened).toEqual(['market://details?id=io.vexel']);
});

test('counts while the phone cannot ask', async () => {
  jest.mocked(requestReview).mockClear();
  jest.mocked(canReview).mockResolvedValue(false);
  await happen(6);
  expect(requestReview).not.toHaveBeenCalled();
  jest.mocked(canReview).mockResolvedValue(true);
  await happen(1);
  expect(requestReview).toHaveBeenCalledTimes(1);
});
