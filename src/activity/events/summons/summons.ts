import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';

const SOME = TextStyle.good;

export const SUMMON_NEWS: readonly number[] = [Notif.summonBossChanged, Notif.dailyRechargeChanged];

/** How many are left. */
export const countText = (left: number): string => Html.str(String(left), getCol(left > 0 ? SOME : TextStyle.bad));
