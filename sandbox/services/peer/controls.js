/* global world, WalletConnect */
const byId = id => document.getElementById(id);
const show = (id, text) => (byId(id).textContent = text);
/**
 * Works on UTF-8 bytes, and the padding keeps two digits for each: a line feed becomes "0a", not
 * "a".
 */
const hex = text =>
  `0x${[...new TextEncoder().encode(text)].map(byte => byte.toString(16).padStart(2, '0')).join('')}`;

/**
 * Redraws everything from the current connector, so it can be called after any event. Exactly one
 * of the two sections is visible.
 */
function draw() {
  const { connected, accounts, chainId, uri } = window.connector;
  byId('pairing').hidden = connected;
  byId('session').hidden = !connected;
  show('account', connected ? accounts[0] : 'none');
  show('chain', connected ? chainId : 'none');
  show('link', uri);
  // The link is itself a URI with its own separators, so it is encoded to survive inside the
  // fragment.
  show('app-link', `${world.appUrl ?? ''}/#link=${encodeURIComponent(uri)}`);
  byId('code').src = `/peer/code?text=${encodeURIComponent(uri)}`;
}

/** Takes up the stored session, or offers a new one. */
async function start() {
  // Kept on window because draw and the buttons read it there; after a restart they pick up the
  // new connector by themselves.
  const connector = (window.connector = new WalletConnect.default({ bridge: world.relay }));
  connector.on('connect', draw);
  connector.on('session_update', draw);
  connector.on('disconnect', (_, { params }) => {
    show('result', `Ended: ${params[0].message}`);
    // The client forgets the session only after this event.
    setTimeout(start);
  });
  // A stored session is already connected and needs no new one. Drawing waits for the session
  // because the link and code come from its URI.
  if (!connector.connected) await connector.createSession();
  draw();
}

/**
 * The domain carries the session's current chain id, so the typed data changes when the wallet
 * switches chains.
 */
const letter = chainId => ({
  types: {
    EIP712Domain: [
      { name: 'name', type: 'string' },
      { name: 'chainId', type: 'uint256' },
    ],
    Letter: [{ name: 'contents', type: 'string' }],
  },
  primaryType: 'Letter',
  domain: { name: 'Lighthouse Desk', chainId },
  message: { contents: 'Hello from the desk' },
});

/**
 * Each action returns a promise whose result is shown on the page. The hexadecimal value is 10^16
 * wei, which is 0.01 of a coin with 18 decimals. Ending the session supplies its own text as the
 * result.
 */
const actions = {
  'Sign a message': (connector, from) => connector.signPersonalMessage([hex('Hello from the desk'), from]),
  'Sign typed data': (connector, from) =>
    connector.signTypedData([from, JSON.stringify(letter(connector.chainId))]),
  'Send 0.01 coins': (connector, from) =>
    connector.sendTransaction({ from, to: world.stranger, value: '0x2386f26fc10000' }),
  'Switch to chain 1': connector =>
    connector.sendCustomRequest({ method: 'wallet_switchEthereumChain', params: [{ chainId: '0x1' }] }),
  'End the session': connector => connector.killSession().then(() => 'Ended'),
};

for (const [name, action] of Object.entries(actions)) {
  const button = Object.assign(document.createElement('button'), { textContent: name });
  // The connector and account are read at the click, not when the button is made, since both may
  // have changed by then. A refusal lands in the same output as a result.
  button.onclick = () => {
    show('result', 'Waiting for the wallet');
    action(window.connector, window.connector.accounts[0]).then(
      result => show('result', result),
      error => show('result', `Refused: ${error.message}`),
    );
  };
  byId('controls').append(button);
}

void start();
