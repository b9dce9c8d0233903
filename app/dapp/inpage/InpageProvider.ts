/**
 * The script that gives a page `window.ethereum` (EIP-1193). The phone injects it; the browser build serves it as
 * `/inpage-provider.js`. It is kept as text because the phone's byte code cannot give back a function's source.
 * It runs among the page's own scripts, so nothing in the wallet relies on it behaving.
 */
export const InpageProvider = String.raw`(function () {
  'use strict';
  // On the phone it may run twice: injected, and loaded by the page.
  if (window.ethereum && window.ethereum.isVexel) return;

  const NAME = 'vexel-provider';
  const LONGEST = 1000000;
  const script = document.currentScript;
  // In a browser the wallet is the page above, at the origin that this script came from.
  const appOrigin = !window.ReactNativeWebView && script && script.src ? new URL(script.src).origin : null;
  const isServed = appOrigin ? window.parent !== window && window.parent === window.top : window === window.top;

  // Answers to the page that was here before a reload must not pass for ours.
  const idPrefix = Math.random().toString(36).slice(2) + '-';
  let lastId = 0;
  const open = new Map();
  const listeners = new Map();
  const state = { isConnected: false, isUnlocked: false, chainId: null, networkVersion: null, accounts: [] };

  function failure(code, message, data) {
    return Object.assign(new Error(message), { code }, data === undefined ? {} : { data });
  }

  function ask(method, params, marks) {
    return new Promise((resolve, reject) => {
      if (!isServed) throw failure(4100, 'Only the top page of a tab can use the wallet.');
      const data = Object.assign({ id: idPrefix + ++lastId, jsonrpc: '2.0', method, params }, marks);
      let text;
      try {
        text = JSON.stringify({ name: NAME, data, origin: location.origin });
      } catch (error) {
        throw failure(-32602, 'The parameters cannot be written as JSON.');
      }
      // The wallet would stop the page in place of an answer.
      if (text.length > LONGEST) throw failure(-32602, 'The request is too long.');
      if (appOrigin) window.parent.postMessage(text, appOrigin);
      // Web views that cannot tell who speaks have no channel.
      else if (window.ReactNativeWebView && window.ReactNativeWebView.postMessage)
        window.ReactNativeWebView.postMessage(text);
      else throw failure(4900, 'The provider is disconnected.');
      open.set(data.id, { method, resolve, reject });
    });
  }

  function emit(event, value) {
    for (const listener of listeners.get(event) || []) {
      try {
        listener.call(provider, value);
      } catch (error) {
        // One listener's failure is shown to the page and keeps no other from being called.
        setTimeout(() => { throw error; });
      }
    }
  }

  function setAccounts(accounts) {
    if (String(accounts) === String(state.accounts)) return;
    state.accounts = accounts;
    emit('accountsChanged', accounts.slice());
  }

  function onNotification(method, params) {
    if (method === 'vexel_accountsChanged') setAccounts(params);
    else if (method === 'vexel_unlockStateChanged') state.isUnlocked = params;
    else if (method === 'eth_subscription') emit('message', { type: method, data: params });
    else if (method === 'vexel_chainChanged') {
      const isNews = params.chainId !== state.chainId;
      state.chainId = params.chainId;
      state.networkVersion = params.networkVersion;
      if (!isNews) return;
      emit('chainChanged', params.chainId);
      emit('networkChanged', params.networkVersion);
    }
  }

  window.addEventListener('message', event => {
    const isFromWallet = appOrigin
      ? event.source === window.parent && event.origin === appOrigin
      : event.source === window;
    const data = isFromWallet && event.data && event.data.name === NAME && event.data.data;
    if (!data) return;
    if (data.id === undefined) return onNotification(data.method, data.params);
    const waiting = open.get(data.id);
    if (!waiting) return;
    open.delete(data.id);
    // The page takes this for a sign-out, as while the wallet is locked. The accounts are news to it when they are back.
    if (waiting.method === 'eth_accounts' && String(data.result) === '') state.accounts = [];
    if (data.error) waiting.reject(failure(data.error.code, data.error.message, data.error.data));
    else waiting.resolve(data.result);
  });

  /** One request in the older form, in which failures are answers too. */
  function respond(payload) {
    const frame = { id: payload && payload.id, jsonrpc: '2.0' };
    return provider.request(payload).then(
      result => Object.assign(frame, { result }),
      ({ code, message, data }) => Object.assign(frame, { error: { code, message, data } })
    );
  }

  const provider = {
    isVexel: true,
    get chainId() { return state.chainId; },
    get networkVersion() { return state.networkVersion; },
    get selectedAddress() { return state.accounts[0] || null; },
    isConnected: () => state.isConnected,
    isUnlocked: () => Promise.resolve(state.isUnlocked),

    request(request) {
      if (!request || typeof request.method !== 'string')
        return Promise.reject(failure(-32600, 'Expected an object with a method.'));
      return ask(request.method, request.params);
    },

    on(event, listener) {
      listeners.set(event, (listeners.get(event) || []).concat(listener));
      return provider;
    },
    once(event, listener) {
      const single = value => {
        provider.removeListener(event, single);
        listener.call(provider, value);
      };
      return provider.on(event, Object.assign(single, { listener }));
    },
    removeListener(event, listener) {
      const all = listeners.get(event) || [];
      const position = all.map(one => one === listener || one.listener === listener).lastIndexOf(true);
      listeners.set(event, all.filter((one, index) => index !== position));
      return provider;
    },
    removeAllListeners(event) {
      if (event === undefined) listeners.clear();
      else listeners.delete(event);
      return provider;
    },
    listenerCount: event => (listeners.get(event) || []).length,

    // What pages from before the standard call.
    enable: () => ask('eth_requestAccounts'),
    sendAsync(payload, callback) {
      const answer = Array.isArray(payload) ? Promise.all(payload.map(respond)) : respond(payload);
      answer.then(response => callback(response.error || null, response));
    },
    send(first, second) {
      if (typeof second === 'function') return provider.sendAsync(first, second);
      return ask(first, second).then(result => ({ jsonrpc: '2.0', result }));
    },
  };
  provider.addListener = provider.on;
  provider.off = provider.removeListener;
  window.ethereum = provider;

  ask('vexel_getProviderState', [], { isVexelInternal: true }).then(told => {
    Object.assign(state, told, { isConnected: true });
    emit('connect', { chainId: state.chainId });
  }, () => {});

  // On the phone the page's own scripts may have run first. They hear of the provider by either event (EIP-6963).
  const info = Object.freeze({
    uuid: 'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => Math.floor(Math.random() * 16).toString(16)),
    name: 'Lumacor',
    rdns: 'io.vexel',
    icon: 'data:image/svg+xml,' + encodeURIComponent(
      '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" rx="22" fill="#01808a"/>' +
      '<path d="M36 26v44h28" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/></svg>'
    ),
  });
  const announce = () =>
    window.dispatchEvent(new CustomEvent('eip6963:announceProvider', { detail: Object.freeze({ info, provider }) }));
  window.addEventListener('eip6963:requestProvider', announce);
  announce();
  window.dispatchEvent(new Event('ethereum#initialized'));
})();
`;
