import { defaultMethodOf, methodOfGame } from '@/domain/refunds';
import type { Routes } from '@/domain/routes';
import { useParams } from '@/platform/navigation';
import { setWithDrawModal } from '@/store/actions/games';
import { keepOfGame } from '@/store/actions/ownGame';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useOwnGame } from '@/store/useOwnGame';
import { changeDefaultMethod, changeGameMethod } from './actions';
import { MethodPicker } from './widgets/MethodPicker';

/** Where money goes that comes back to the player: always or, chosen by its host, out of one game. */
const PickCreditMethod = () => {
  const params = useParams('PickCreditMethod');
  return params.from === 'settings' ? <DefaultMethod /> : <MethodOfGame {...params} />;
};

export default PickCreditMethod;

const DefaultMethod = () => {
  const dispatch = useAppDispatch();
  const methods = useAppSelector(({ refundMethodReducer }) => refundMethodReducer.refundMethods);
  return (
    <MethodPicker
      heading="Refund methods"
      current={methods && defaultMethodOf(methods)}
      hasSource
      onSave={(method) => dispatch(changeDefaultMethod(method))}
    />
  );
};

type OfGame = Exclude<Routes['PickCreditMethod'], { from: 'settings' }>;

const MethodOfGame = ({ gameId, showSource = false, withDraw }: OfGame) => {
  const dispatch = useAppDispatch();
  const methods = useAppSelector(({ refundMethodReducer }) => refundMethodReducer.refundMethods);
  const { game } = useOwnGame(gameId);

  const save = async (method: string, isDefault: boolean) => {
    const answer = await dispatch(changeGameMethod(gameId, method, isDefault));
    if (!answer.ok) return answer;
    if (method !== 'veskcoins') dispatch(keepOfGame(gameId, { tempSelected: method }));
    if (withDraw) dispatch(setWithDrawModal(gameId));
    return answer;
  };
  return (
    <MethodPicker
      heading="Pick a refund method"
      current={methodOfGame(game, methods)}
      hasSource={showSource}
      canMark
      onSave={save}
    />
  );
};
