import { appendFile } from './files';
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
