import type { Backend } from './backend';
import { isRecord } from './checks';
import { Refusal } from './endpoint';

/** Lays fields over a live document, null takes one away; every open app follows at once. */
export const changeDocument = ({ state, change }: Backend, name: string, fields: unknown) =>
  change((emit) => {
    if (!Object.hasOwn(state.documents, name)) throw new Refusal(`There is no document ${name}.`, 404);
    if (!isRecord(fields)) throw new Refusal('A document takes a record of fields.');
    const document = { ...state.documents[name as keyof typeof state.documents], ...fields };
    const kept = Object.fromEntries(Object.entries(document).filter(([, value]) => value !== null));
    state.documents = { ...state.documents, [name]: kept };
    emit({ name: 'documents', room: '', payload: state.documents });
    return state.documents;
  });
