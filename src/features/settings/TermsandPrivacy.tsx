import { LegalText } from './LegalText';
import { terms } from './legal/terms';

const TermsandPrivacy = () => <LegalText heading="Terms of service" blocks={terms} />;

export default TermsandPrivacy;
