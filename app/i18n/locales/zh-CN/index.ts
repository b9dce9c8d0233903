export { enCatalogue as zhCNCatalogue } from '../en';
