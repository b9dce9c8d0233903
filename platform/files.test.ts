import { appendFile } from './files';
import { pickImages } from './pickFiles';
import { phone } from './testing/phone';

const { convertFormDataAsync } = jest.requireActual('expo/src/winter/fetch/convertFormData');
const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
const PhoneFormData = installFormDataPatch(
  jest.requireActual('react-native/Libraries/Network/FormData').default,
);

test("the phone's fetch sends a picked file under its name and kind", async () => {
  const uri = 'file:///cache/1.png';
  phone.files.set(uri, 'pixels');
  const form = new PhoneFormData();
  await appendFile(form, 'avatar', { uri, name: 'me.png', type: 'image/png', width: 1, height: 1 });
  const { body } = await convertFormDataAsync(form);
  expect(new TextDecoder().decode(body)).toContain(
    'name="avatar"; filename="me.png"\r\ncontent-type: image/png\r\n\r\npixels\r\n',
  );
});

test.each([
  ['IMG_1.heic', 'image/heic', 'jpeg', { name: 'IMG_1.jpeg', type: 'image/jpeg' }],
  ['IMG_1.JPG', 'image/jpeg', 'jpeg', { name: 'IMG_1.JPG', type: 'image/jpeg' }],
  ['logo.png', 'image/png', 'png', { name: 'logo.png', type: 'image/png' }],
])('the picked %s is named after what the picker made of it', async (fileName, mimeType, ending, named) => {
  phone.pictures = [{ uri: `file:///cache/1.${ending}`, fileName, mimeType, width: 1, height: 1 }];
  expect(await pickImages()).toMatchObject([named]);
});
