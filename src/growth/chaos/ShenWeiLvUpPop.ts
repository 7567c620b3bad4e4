import { skinned } from '#kit/skins/skinned';
import { PowerWindow } from './PowerWindow';

/** Raises one of the five powers that chaos shows with what they bring. */
export class ShenWeiLvUpPop extends skinned(PowerWindow, 'ShenWeiLvUpPopSkin') {
    protected override readonly nothing = '无';
}
