import type { AsuramContract } from './contracts/AsuramContract';
import { DataBase } from './DataBase';

/** Who asks to join the player's sworn brothers. */
export class AsuramData extends DataBase implements AsuramContract {
    asuramApplyList: unknown[] = [];
}
