/** Names the window messages between a frame's script and the web view of the browser build. */
export const FRAME_MESSAGE = 'lumacor-frame';

/** What a page says of itself: it has begun or ended loading, or has changed its address without a load. */
export interface FrameReport {
  step: 'start' | 'end' | 'push' | 'replace';
  url: string;
  title: string;
}

/**
 * A script that makes an iframe in the browser build behave like the phone's web view: it reports its URL, provides the
 * channel to the app, and runs injected scripts. Pages load it with their provider. It accepts messages only from the
 * origin that it was loaded from.
 */
export const frameScript = `(function () {
  var script = document.currentScript;
  if (window.ReactNativeWebView || !script || !script.src || parent === window || parent !== top) return;
  var app = new URL(script.src).origin;
  function report(step) {
    parent.postMessage({ name: '${FRAME_MESSAGE}', step: step, url: location.href, title: document.title }, app);
  }
  window.ReactNativeWebView = { postMessage: function (text) { parent.postMessage(String(text), app); } };
  ['push', 'replace'].forEach(function (step) {
    var change = history[step + 'State'];
    history[step + 'State'] = function () {
      change.apply(history, arguments);
      report(step);
    };
  });
  addEventListener('popstate', function () { report('push'); });
  addEventListener('message', function (event) {
    if (event.source !== parent || event.origin !== app || !event.data || event.data.name !== '${FRAME_MESSAGE}') return;
    if (event.data.script) (0, eval)(event.data.script);
    else report('end');
  });
  report('start');
})();
`;
