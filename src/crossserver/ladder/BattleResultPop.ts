import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { wayOut } from '#ui/leaveMap';
import { PopUpBase } from '#ui/PopUpBase';

const PICTURES = 'resource/assets/jpg/xiuluozhanchang/';
const [SELF, OTHERS] = [4004, TextStyle.plain];

/** One who fought. */
export interface ResultLine {
    side: number;
    name: string;
    score: number;
    hasWon: boolean;
    isSelf: boolean;
    /** Where faces are shown. */
    head?: string;
    isBest?: boolean;
}

interface ResultParts {
    img_bg: Image;
    img_title: Image;
    label_score: Label;
    list_fighter: List;
    list_reward: List;
    closeBtn: Button;
}

interface Result {
    hasWon: boolean;
    /** Of the own side. */
    score: number;
    rewards: ItemGridData[] | null;
    /** For how many fighters there is room. */
    most: number;
}

/** Fills the card of one who fought. */
export function showFighter(
    card: { img_card: Image; label_name: Label; label_jifen: Label },
    { name, score, hasWon, isSelf }: ResultLine,
): void {
    card.img_card.source = hasWon ? 'card_gold' : 'card_grey';
    card.label_name.text = name;
    card.label_name.color = Logic.getCol(isSelf ? SELF : OTHERS);
    card.label_jifen.text = score;
}

/** How a battle between servers has ended; its button leads out. */
export abstract class BattleResultPop extends needs<ResultParts>()(PopUpBase) {
    private leave = (): void => {};

    protected abstract readonly card: RendererClass;
    protected abstract showBattle(): void;

    override createBlackRect(): void {
        this.addShade(false);
    }

    override myCreated(): void {
        super.myCreated();
        this.list_fighter.itemRenderer = this.card;
        this.addAutoEventListener(() => {
            this.closeUI();
            this.leave();
        }, this.closeBtn);
    }

    override refr(): void {
        super.refr();
        this.leave = wayOut();
        this.bindSubject(gd.honourbattle);
        this.showBattle();
    }

    protected showResult(lines: readonly ResultLine[], { hasWon, score, rewards, most }: Result): void {
        this.img_bg.source = PICTURES + (hasWon ? 'bg_victory_1.png' : 'shibaidi.png');
        this.img_title.source = hasWon ? 'word_xl_victory_1' : 'word_xl_failure_1';
        this.label_score.text = `${Lang.get('队伍积分')}  ${score}`;
        this.list_fighter.items = [...lines].sort((a, b) => a.side - b.side).slice(0, most);
        if (rewards) this.list_reward.items = rewards;
    }
}
