import { CommonUtils } from '#core/CommonUtils';
import { late } from '#core/late';
import type { Group } from '#kit/Group';

const FANFARE = 2000;

/** Plays the words for how an attempt ended, like "succeed/shengji", once; what has succeeded is heard, too. */
export function showOutcome(page: Group, clip: string, x: number, y: number, isSuccess = true): void {
    CommonUtils.showonceEffect(`resource/assets/eff/${clip}`, page, x, y);
    if (isSuccess) late.AudioManager.playSound(FANFARE);
}
