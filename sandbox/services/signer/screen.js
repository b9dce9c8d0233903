// The screen and the camera of the local world's hardware wallet.
const byId = id => document.getElementById(id);
const video = byId('video');
const say = text => (byId('status').textContent = text);
/**
 * The distinct frames read so far. The whole set goes out with each request, since the server
 * starts a new decoder every time.
 */
const frames = new Set();
let turning;

function show({ pictures }, text) {
  let number = 0;
  const next = () => (byId('code').innerHTML = pictures[number++ % pictures.length]);
  // The old timer has to stop first, or two codes would take turns in the same element.
  clearInterval(turning);
  turning = setInterval(next, 250);
  next();
  say(text);
}

async function showKey() {
  show(await (await fetch('key')).json(), 'Scan this to connect.');
}

async function take(frame) {
  // The camera sees the same frame many times, and a picture without a code gives nothing; neither
  // causes a request.
  if (!frame || frames.has(frame)) return;
  frames.add(frame);
  const body = JSON.stringify({ frames: [...frames], fault: byId('fault').value });
  const answer = await (await fetch('sign', { method: 'POST', body })).json();
  // Rounded up: 0.334 shows as 34%.
  if ('progress' in answer) return say(`Read ${Math.ceil(answer.progress * 100)}%`);
  // A signature and an error both end the scan, and the next request starts with an empty set.
  frames.clear();
  video.srcObject?.getTracks().forEach(track => track.stop());
  video.hidden = true;
  if (answer.error) say(answer.error);
  else show(answer, 'Signed. Scan this with "Get Signature".');
}

async function read(source) {
  const picture = await createImageBitmap(source);
  const { width, height } = picture;
  const context = new OffscreenCanvas(width, height).getContext('2d');
  context.drawImage(picture, 0, 0);
  await take(jsQR(context.getImageData(0, 0, width, height).data, width, height)?.data);
}

async function scan() {
  video.srcObject = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
  video.hidden = false;
  await video.play();
  // The loop ends when take hides the video. Awaiting each read keeps it to one picture at a time.
  while (!video.hidden) {
    await read(video);
    await new Promise(resolve => setTimeout(resolve, 80));
  }
}

byId('key').onclick = showKey;
byId('camera').onclick = () => scan().catch(error => say(error.message));
document.onpaste = ({ clipboardData }) =>
  clipboardData.files.length ? read(clipboardData.files[0]) : take(clipboardData.getData('text').trim());
showKey();
