import { privacy } from './legal/privacy';
import { LegalText } from './widgets/LegalText';

const PrivacyPolicy = () => <LegalText heading="Privacy Policy" blocks={privacy} />;

export default PrivacyPolicy;
