import { LookRankPage } from './LookRankPage';

/** Raises the player's fashion. */
export class ShiZhuangUpView extends LookRankPage {
    protected readonly type = 1;
}
