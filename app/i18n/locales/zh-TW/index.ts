export { enCatalogue as zhTWCatalogue } from '../en';
