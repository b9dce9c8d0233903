/*
 * Renders a card whose tab has a picture, and checks that the picture's address reaches the output
 * while the page address, the fallback text, stays away.
 */
import { render, screen } from '@testing-library/react-native';
import { TabPreviewCard } from './TabPreviewCard';

test("shows the picture that the phone took of a tab, which lies among the app's own files", async () => {
  const tab = { id: 1, url: 'https://shop.test/cart', image: 'file:///cache/tab.jpg' };
  await render(
    <TabPreviewCard tab={tab} height={150} isActiveTab onSwitch={jest.fn()} onClose={jest.fn()} />,
  );
  expect(JSON.stringify(screen.toJSON())).toContain(tab.image);
  expect(screen.queryByText(tab.url)).toBeNull();
});
