/*
 * Asks for a UPI ID with a one-field FieldsPage.
 */
import { FieldsPage } from './widgets/FieldsPage';

const HostingUPIScreen = () => (
  <FieldsPage heading="Add UPI ID" fields={['Enter your UPI ID']} keyboardType="email-address" />
);

export default HostingUPIScreen;
