/*
 * Gives react-redux's hooks this store's types.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch, RootState } from './store';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch>();

/** Who is signed in. */
export const useUser = () => useAppSelector(({ loginReducer }) => loginReducer.user);
/**
 * Selecting the id alone spares redraws when other fields of the user change.
 */
export const useUserId = () => useAppSelector(({ loginReducer }) => loginReducer.user._id);
