export { enCatalogue as ugCatalogue } from '../en';
