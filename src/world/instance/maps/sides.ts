import { Html } from '#core/Html';
import type { Player } from '../../entities/Player';

export const GREY = 0xd9d9d9;
export const WHITE = 0xffffff;

/** Colours a name by whose side its owner is on. */
export const showSide = (player: Player, isFriend: boolean, friendly = GREY): void =>
    player.updateNameColor(isFriend ? friendly : Html.New165);
