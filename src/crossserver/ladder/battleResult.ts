/*
 * Fills the parts that battle result windows have in common. showResult sets the background,
 * title, score, fighters and rewards of a whole window, and showFighter fills a single card from
 * one ResultLine. The caller prepares the lines and decides who has won, so nothing here reads the
 * state of a battle.
 */
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';

const PICTURES = 'resource/assets/jpg/xiuluozhanchang/';
const [SELF, OTHERS] = [4004, 4007];

/** One who fought. */
export interface ResultLine {
    /**
     * The camp; showResult sorts by it, so the fighters of one side stand together.
     */
    side: number;
    name: string;
    score: number;
    hasWon: boolean;
    isSelf: boolean;
    /** Where faces are shown. */
    head?: string;
    isBest?: boolean;
}

/**
 * Names just the parts that are written to, so any window whose skin has them can be passed in.
 */
interface ResultParts {
    img_bg: Image;
    img_title: Image;
    label_score: Label;
    list_fighter: List;
    list_reward: List;
}

/** Shows how a battle has ended. `most`: for how many fighters there is room. */
export function showResult(
    view: ResultParts,
    lines: readonly ResultLine[],
    { hasWon, score, rewards, most }: { hasWon: boolean; score: number; rewards: ItemGridData[] | null; most: number },
): void {
    view.img_bg.source = PICTURES + (hasWon ? 'bg_victory_1.png' : 'shibaidi.png');
    view.img_title.source = hasWon ? 'word_xl_victory_1' : 'word_xl_failure_1';
    view.label_score.text = `${Lang.get('队伍积分')}  ${score}`;
    // Copied first because sort changes its array. Equal sides keep their incoming order, and the
    // cut comes after sorting, so with 7 lines and room for 6 the last one of the highest side
    // drops out.
    view.list_fighter.items = [...lines].sort((a, b) => a.side - b.side).slice(0, most);
    // null leaves the list alone, while an empty array clears it.
    if (rewards) view.list_reward.items = rewards;
}

/** Fills the card of one who fought. */
export function showFighter(
    card: { img_card: Image; label_name: Label; label_jifen: Label },
    { name, score, hasWon, isSelf }: ResultLine,
): void {
    card.img_card.source = hasWon ? 'card_gold' : 'card_grey';
    card.label_name.text = name;
    // The colour marks the player's own card; victory or defeat shows only in the picture behind
    // it.
    card.label_name.color = Logic.getCol(isSelf ? SELF : OTHERS);
    card.label_jifen.text = score;
}
