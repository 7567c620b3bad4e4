import { gd } from '#core/gd';
import { TitleModel } from '#net/messages/groups/TitleModel';

/** Whoever got off the mount for a blow gets on again with the next step. */
export function mountAgain(): void {
    const { player, zuoqi } = gd;
    if (player.zuoqiState || !player.zuoqiState2) return;
    player.zuoqiState2 = false;
    TitleModel.ins().send6(zuoqi.zuoqiInfo.titleId);
}
