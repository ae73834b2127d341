/*
 * Asks for the bank details of a host through the shared FieldsPage.
 */
import { FieldsPage } from './widgets/FieldsPage';

const HostingBankScreen = () => (
  <FieldsPage
    heading="Add Bank Account"
    fields={['Beneficiary name', 'Account number', 'Ifsc code']}
    maxLength={10}
  />
);

export default HostingBankScreen;
