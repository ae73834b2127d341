import { terms } from './legal/terms';
import { LegalText } from './widgets/LegalText';

const TermsandPrivacy = () => <LegalText heading="Terms of service" blocks={terms} />;

export default TermsandPrivacy;
