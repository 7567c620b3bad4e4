import { LookRankPage } from './LookRankPage';

/** Raises the player's shield, which is seen from nearer. */
export class DunPaiUpView extends LookRankPage {
    protected readonly type = 2;
    protected override readonly scale = 2;
}
