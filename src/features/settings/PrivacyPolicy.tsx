import { LegalText } from './LegalText';
import { privacy } from './legal/privacy';

const PrivacyPolicy = () => <LegalText heading="Privacy Policy" blocks={privacy} />;

export default PrivacyPolicy;
