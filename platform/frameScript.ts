/** Names the window messages between a frame's script and the web view of the browser build. */
export const FRAME_MESSAGE = 'lumacor-frame';

/** What a page says of itself: it has begun or ended loading, or has changed its address without a load. */
export interface FrameReport {
  step: 'start' | 'end' | 'push' | 'replace';
  url: string;
  title: string;
}

/**
 * Makes a frame in the browser build do what the phone's web view does by itself: tell its address, offer the
 * channel to the app, and run the app's scripts. Pages load it with their provider. It hears only the origin that
 * it came from.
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
