import { strings } from 'app/i18n/strings';

export interface DoctorProfile {
  doctorId: number;
  /** Which portrait of `DoctorPicture` shows the doctor. */
  headerImg: number;
  nickName: string;
  description: string;
  /** The field of expertise. */
  shanchang: string;
  details: string;
  hospitalName: string;
}

/** The ids of the doctors in each hospital. Their names and biographies are texts of the catalogue. */
const staff = [[1, 2], [3], [4]];

/** The partner hospitals with their doctors, in the user's language. */
export const hospitals = () =>
  staff.map((ids, index) => {
    const hospitalName = strings(`borvik.hospitalName${index + 1}`);
    const doctors = ids.map((doctorId): DoctorProfile => ({
      doctorId,
      headerImg: doctorId,
      nickName: strings(`borvik.nickName${doctorId}`),
      description: strings('borvik.description'),
      shanchang: strings('borvik.shanchang'),
      details: strings(`borvik.details${doctorId}`),
      hospitalName,
    }));
    return { hospitalName, doctors };
  });

/** An order has only the doctor's name. */
export const portraitOf = (name?: string) =>
  hospitals()
    .flatMap(({ doctors }) => doctors)
    .find(({ nickName }) => nickName === name)?.headerImg;
