const settle = () => new Promise(resolve => setTimeout(resolve, 5));

test('of the user, only the answer itself leaves the app before they agree', async () => {
  const bodies: Record<string, unknown>[] = [];
  globalThis.fetch = (async (_url: string, { body }: { body: string }) => {
    bodies.push(JSON.parse(body));
    return { ok: true };
  }) as never;
  const analytics = require('./analyticsModule') as typeof import('./analyticsModule');
  analytics.startAnalytics({ url: 'http://events' });
  analytics.optIn(false);
  analytics.peopleIdentify();
  analytics.setUserProfileProperty('Theme', 'dark');
  expect(await analytics.getRemoteVariables()).toBe('{}');
  await settle();
  expect(bodies).toEqual([]);

  analytics.trackEvent({ category: 'Answer', chosen: 'no' });
  await settle();
  expect(bodies).toEqual([{ type: 'track', event: 'Answer', properties: { chosen: 'no' } }]);

  analytics.optIn(true);
  analytics.trackEvent({ category: 'Opened' });
  analytics.trackEventAnonymously({ category: 'Paid', amount: 1 });
  await settle();
  const distinctId = await analytics.getDistinctId();
  expect(bodies.slice(1)).toEqual(
    expect.arrayContaining([
      { type: 'optIn', properties: { enabled: true }, distinctId },
      { type: 'property', properties: { Theme: 'dark' }, distinctId },
      { type: 'track', event: 'Opened', properties: {}, distinctId },
      { type: 'anonymous', event: 'Paid', properties: { amount: 1 } },
    ]),
  );

  bodies.length = 0;
  analytics.trackEvent({
    category: 'Asked',
    dapp_url: 'https://me:secret@shop.example:8443/cart?session=17#top',
    dapp_host_name: 'wc::https://desk.example/room/9',
    error: { message: 'No answer from https://node.example/v1/KEY, "wss://a.example/KEY"' },
  });
  await settle();
  expect(bodies[0].properties).toEqual({
    dapp_url: 'shop.example:8443',
    dapp_host_name: 'wc::desk.example',
    error: { message: 'No answer from node.example "a.example"' },
  });

  bodies.length = 0;
  analytics.optIn(false);
  await settle();
  expect(bodies).toEqual([]);
});
