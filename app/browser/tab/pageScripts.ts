// Scripts that run inside web pages. They leave no names behind, and post nothing where there is no channel to the app.

const POST = `function post(type, payload) {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, payload: payload }));
  }`;

/** Tells the app when a page changes its address without loading. */
export const SPA_urlChangeListener = `(function () {
  ${POST}
  function update() {
    var named = document.querySelector('head meta[property="og:site_name"]') || document.querySelector('head meta[name="title"]');
    post('NAV_CHANGE', { url: location.href, title: named ? named.content : document.title });
    setTimeout(function () {
      var root = document.documentElement, body = document.body;
      if (root && body)
        post('GET_HEIGHT', { height: Math.max(root.clientHeight, root.scrollHeight, body.clientHeight, body.scrollHeight) });
    }, 500);
  }
  ['pushState', 'replaceState'].forEach(function (name) {
    var change = history[name];
    history[name] = function () {
      setTimeout(update, 100);
      return change.apply(history, arguments);
    };
  });
  addEventListener('popstate', update);
})();
`;

/** Asks a page for its address and its icon. */
export const JS_WEBVIEW_URL = `(function () {
  ${POST}
  var icons = document.querySelectorAll('link[rel="icon"], link[rel="shortcut icon"]');
  var last = icons[icons.length - 1];
  post('GET_WEBVIEW_URL', { url: location.href, icon: (last && last.href) || undefined });
})();`;

export const JS_DESELECT_TEXT = 'window.getSelection && window.getSelection().removeAllRanges();';

export const JS_BLUR_AUTOCOMPLETE = `(function () {
  var field = document.getElementsByClassName('autocomplete-input')[0];
  if (field) field.blur();
})();`;

/** Sets names on the page's window, unless another site has taken the page's place meanwhile. */
export const setHomePageGlobals = (origin: string, globals: Record<string, unknown>) =>
  `if (location.origin === ${JSON.stringify(origin)}) {
  Object.assign(window, ${JSON.stringify(globals)});
  window.dispatchEvent(new Event('vexel_onHomepageScriptsInjected'));
}`;
