/* global ethers, ethereum, world */
// Runs in the dapp's page. Each control is a function whose result or error code is shown as text.

const byId = id => document.getElementById(id);
/**
 * JSON.stringify throws on a bigint, so the replacer turns each one into its decimal text: `{
 * value: 5n }` becomes `{"value":"5"}`. A string is passed on as it is, without quotes, so a hash
 * or signature can be copied straight from the page.
 */
const asText = value =>
  typeof value === 'string'
    ? value
    : JSON.stringify(value, (_, part) => (typeof part === 'bigint' ? `${part}` : part));

/**
 * appendChild gives back the new list item, so the text lands on it. It is set as textContent, so
 * markup in an event's value shows as plain text.
 */
function tell(event, value) {
  byId('events').appendChild(document.createElement('li')).textContent = `${event} ${asText(value)}`;
}

/**
 * Each key becomes the label of an input and, as `field-<key>`, its id, so a key that is renamed
 * here must also be renamed in the `field()` calls. The values are just what the inputs start
 * with.
 */
const fields = {
  message: 'Hello from the harbour',
  to: world.stranger,
  amount: '1.5',
  token: '',
  chainId: '0x1',
  method: 'eth_blockNumber',
  params: '[]',
};
/**
 * Reads the input when an action runs, not when the page is built, so it takes what the tester
 * typed last.
 */
const field = name => byId(`field-${name}`).value;

/**
 * Contract methods and events exist on the object only if they are listed here, so a new token
 * action needs its signature added.
 */
const erc20 = [
  'function decimals() view returns (uint8)',
  'function symbol() view returns (string)',
  'function balanceOf(address) view returns (uint256)',
  'function transfer(address, uint256) returns (bool)',
  'function approve(address, uint256) returns (bool)',
  'event Transfer(address indexed from, address indexed to, uint256 value)',
];

// The library binds itself to one chain, so each action takes a new one.
const library = () => new ethers.BrowserProvider(ethereum, undefined, { pollingInterval: 500 });
/**
 * getSigner asks the wallet for access if the page has none yet, so any action that goes through
 * here may open a connection prompt.
 */
const signer = () => library().getSigner();
const account = async () => (await signer()).address;
const ask = (method, params) => ethereum.request({ method, params });
const chainId = async () => Number(await ask('eth_chainId'));
/**
 * A token that was typed in wins. Otherwise it is the first token of the chain the wallet is on
 * now, so the same button acts on another contract after a switch of chain.
 */
const tokenAddress = async () => field('token') || world.tokens[await chainId()][0].address;
/**
 * Without a runner the contract is bound to the signer, which sending needs. Callers that just
 * read or listen pass a provider and so don't ask for an account.
 */
const token = async runner => new ethers.Contract(await tokenAddress(), erc20, runner ?? (await signer()));

async function callToken(method, amount) {
  const contract = await token();
  // The typed amount is scaled by the token's own decimals: 1.5 becomes 1500000 with 6 decimals
  // and 1500000000000000000 with 18. An amount that is passed in is taken as raw units, and
  // decimals() is not called.
  const units = amount ?? ethers.parseUnits(field('amount'), await contract.decimals());
  // Resolves once the transaction is sent; it does not wait for a block.
  return (await contract[method](field('to'), units)).hash;
}

const person = [
  { name: 'name', type: 'string' },
  { name: 'wallet', type: 'address' },
];

/** A letter as typed data. Only version 4 knows lists. */
async function letter(withList) {
  const to = { name: 'Bob', wallet: field('to') };
  // The declared type and the value below must change together: a list goes with `Person[]`, a
  // single person with `Person`.
  const mail = [
    { name: 'to', type: withList ? 'Person[]' : 'Person' },
    { name: 'contents', type: 'string' },
  ];
  // Domain, types and value, in the order in which the library's typed data functions take them,
  // so callers spread the array. The domain names the wallet's current chain, which is why this is
  // built anew for each signature.
  return [
    { name: 'Harbour Mail', version: '1', chainId: await chainId(), verifyingContract: await tokenAddress() },
    { Mail: mail, Person: person },
    { to: withList ? [to] : to, contents: field('message') },
  ];
}

const signed = (signature, recovered) => ({ signature, signer: recovered });
/**
 * Recovery gives some address for nearly any well-formed signature, so it proves nothing by
 * itself: the tester compares `signer` with the connected account.
 */
const recover = (hash, signature) => signed(signature, ethers.recoverAddress(hash, signature));

const subscriptions = [];
/**
 * push returns the new length, so one less is the place of the id just added, and that id is the
 * result. A refused request throws before the push and leaves the list as it was.
 */
const subscribe = async (...params) =>
  subscriptions[subscriptions.push(await ask('eth_subscribe', params)) - 1];

/**
 * Group title, then button label, then action. The loop at the end draws them in this order, so a
 * new entry here is all that a new button needs.
 */
const controls = {
  Account: {
    Connect: account,
    Accounts: () => ask('eth_accounts'),
    Balance: async () => ethers.formatEther(await library().getBalance(await account())),
  },
  Signatures: {
    async 'Sign message'() {
      // signMessage puts the standard prefix for personal messages before the text, and
      // verifyMessage adds the same one before it recovers the signer.
      const signature = await (await signer()).signMessage(field('message'));
      return signed(signature, ethers.verifyMessage(field('message'), signature));
    },
    async 'Sign hash'() {
      // The keccak hash of the text gives the 32 bytes that eth_sign expects. No prefix is added
      // before recovery, so the signer matches only if the wallet signed the bare hash.
      const hash = ethers.id(field('message'));
      return recover(hash, await ask('eth_sign', [await account(), hash]));
    },
    async 'Sign typed V1'() {
      const values = [{ type: 'string', name: 'Message', value: field('message') }];
      // Version 1 hashes the schema and the values apart and then both together. `string Message`
      // must repeat the type and name given in `values`, or another address is recovered.
      const hash = ethers.keccak256(
        ethers.concat([ethers.id('string Message'), ethers.id(field('message'))]),
      );
      // This version takes the data first and the account second; version 3 below has them the
      // other way round.
      return recover(hash, await ask('eth_signTypedData', [values, await account()]));
    },
    async 'Sign typed V3'() {
      const data = await letter(false);
      // getPayload adds the domain's type and the primary type, which the wallet needs and
      // letter() leaves out.
      const payload = JSON.stringify(ethers.TypedDataEncoder.getPayload(...data));
      const signature = await ask('eth_signTypedData_v3', [await account(), payload]);
      return signed(signature, ethers.verifyTypedData(...data, signature));
    },
    async 'Sign typed V4'() {
      const data = await letter(true);
      // The library's signer sends this as eth_signTypedData_v4, so the payload is not built by
      // hand as for version 3.
      const signature = await (await signer()).signTypedData(...data);
      return signed(signature, ethers.verifyTypedData(...data, signature));
    },
  },
  Transactions: {
    async 'Send coins'() {
      const payment = { to: field('to'), value: ethers.parseEther(field('amount')) };
      return (await (await signer()).sendTransaction(payment)).hash;
    },
    'Send tokens': () => callToken('transfer'),
    'Approve tokens': () => callToken('approve'),
    'Approve without limit': () => callToken('approve', ethers.MaxUint256),
  },
  'Assets and chains': {
    async 'Watch asset'() {
      const contract = await token(library());
      const [symbol, decimals] = await Promise.all([contract.symbol(), contract.decimals()]);
      // The library returns decimals as a bigint, which JSON cannot carry to the wallet, hence the
      // Number.
      const options = { address: contract.target, symbol, decimals: Number(decimals) };
      return ask('wallet_watchAsset', { type: 'ERC20', options });
    },
    'Add chain': () => library().send('wallet_addEthereumChain', [world.newChain]),
    'Switch chain': () => library().send('wallet_switchEthereumChain', [{ chainId: field('chainId') }]),
    'Scan code': () => ask('wallet_scanQRCode'),
  },
  'News of the chain': {
    // The library does this with a filter.
    async 'Follow transfers'() {
      const contract = await token(library());
      await contract.on('Transfer', (from, to, value) => tell('Transfer', { from, to, value }));
      return 'following';
    },
    'Subscribe to blocks': () => subscribe('newHeads'),
    'Subscribe to logs': async () => subscribe('logs', { address: await tokenAddress() }),
    // splice(0) empties the list before the requests go out, so a second press does not cancel the
    // same ids again.
    Unsubscribe: () => Promise.all(subscriptions.splice(0).map(id => ask('eth_unsubscribe', [id]))),
  },
  'Anything else': {
    'Send request': () => ask(field('method'), JSON.parse(field('params'))),
  },
};

/** The library wraps the wallet's error in one of its own. */
function describe(error) {
  // Looks for the innermost error first and falls back to the error itself, so plain requests and
  // faults in the page's own code are shown too.
  const { code, message } = error.info?.error ?? error.error ?? error;
  return `error ${code}: ${message}`;
}

function addButton(name, action) {
  const button = byId('controls').appendChild(document.createElement('button'));
  button.textContent = name;
  button.onclick = async () => {
    byId('result').textContent = 'waiting';
    // The action runs inside then(), so even one that throws at once, such as JSON.parse on
    // malformed params, ends in describe and not in a stuck "waiting".
    byId('result').textContent = await Promise.resolve().then(action).then(asText, describe);
  };
}

for (const [title, group] of Object.entries(controls)) {
  byId('controls').appendChild(document.createElement('h2')).textContent = title;
  for (const [name, action] of Object.entries(group)) addButton(name, action);
}
// Runs after the buttons are made, which is fine because actions read the inputs only when
// pressed.
for (const [name, value] of Object.entries(fields)) {
  const label = byId('controls').appendChild(document.createElement('label'));
  label.append(name, Object.assign(document.createElement('input'), { id: `field-${name}`, value }));
}

function followWallet() {
  const showAccounts = accounts => (byId('account').textContent = accounts[0] ?? 'none');
  const showChain = id => (byId('chain').textContent = id);
  for (const event of ['connect', 'disconnect', 'accountsChanged', 'chainChanged', 'message'])
    ethereum.on(event, value => tell(event, value));
  ethereum.on('accountsChanged', showAccounts).on('chainChanged', showChain);
  // Events tell only of changes, so the first values are asked for. If the accounts are refused,
  // the page keeps its "none"; a refused chain id shows the error in its place.
  ask('eth_accounts').then(showAccounts, () => {});
  ask('eth_chainId').then(showChain, error => showChain(describe(error)));
}

// A provider may be injected after this script has run. Then its announcement starts the
// listeners, and only once.
if (window.ethereum) followWallet();
else addEventListener('ethereum#initialized', followWallet, { once: true });
