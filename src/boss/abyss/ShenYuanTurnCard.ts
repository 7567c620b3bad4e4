import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { PopUpBase } from '#ui/PopUpBase';
import type { Card, ShenYuanTurnCardRender } from './ShenYuanTurnCardRender';

type Reward = NonNullable<In<83018>[number]>;

const CARDS = 8;
/** Nobody turns a card for so many ms: then the first one turns. */
const PATIENCE = 10_000;
const REVEALS_AFTER = 1000;
const SHOWN = 5;
const TITLES = ['word_settlement_reward_1', 'word_settlement_reward_2'] as const;

/** The cards of a run in the abyss: the player turns one, then all turn, and at last everybody's own reward shows. */
export class ShenYuanTurnCard extends skinned(PopUpBase, 'ShenYuanTurnCardSkin') {
    teamReward: Reward[] = [];
    myReward: Reward | undefined;
    isOpened = false;

    override createBlackRect(): void {
        this.addShade(false);
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(
            this.list_card.onItemTap((_card, { index, cell }) => this.turn(index, cell as ShenYuanTurnCardRender)),
        );
    }

    override refr(): void {
        super.refr();
        this.teamReward = ((this.opd.data ?? []) as In<83018>).filter(reward => reward !== null);
        this.myReward = this.teamReward.find(({ uid }) => uid.equals(gd.player.uid));
        if (!this.teamReward.length) return this.closeUI();
        this.isOpened = false;
        this.list_card.items = Array.from({ length: CARDS }, (): Card => ({}));
        this.btn_close.visible = this.txt_tips.visible = false;
        this.txt_time.text = '';
        this.img_title.source = TITLES[0];
        this.later(PATIENCE, () => {
            if (!this.isOpened) this.showOwn(0);
        });
    }

    private turn(at: number, card: ShenYuanTurnCardRender): void {
        if (this.isOpened) return;
        this.isOpened = true;
        card.flip(() => {
            DuplicateModel.ins().send79();
            this.showOwn(at);
        });
    }

    private showOwn(at: number): void {
        this.isOpened = true;
        this.list_card.items.replaceItemAt(cardOf(this.myReward?.cfgId), at);
        this.later(REVEALS_AFTER, () => this.revealAll(at));
    }

    private revealAll(own: number): void {
        this.list_card.items = Array.from({ length: CARDS }, (_, at) =>
            cardOf(at === own ? this.myReward?.cfgId : gd.shenYuanData.getRandReward()),
        );
        this.countDown(
            DateUtil.serverNow() / 1000 + SHOWN,
            left => {
                this.txt_time.text = left ? Lang.get('{0}秒后关闭', left) : '';
            },
            () => this.showTeam(),
        );
    }

    private showTeam(): void {
        this.btn_close.visible = this.txt_tips.visible = true;
        this.img_title.source = TITLES[1];
        this.list_card.items = this.teamReward.map(
            (reward): Card => ({
                ...cardOf(reward.cfgId),
                playerName: reward.roleName,
                isMy: reward === this.myReward,
            }),
        );
    }
}

/** A card's face; without a reward it stays on its face. */
function cardOf(id: number | undefined): Card {
    const config = cm.shenyuanfanpai[id ?? 0];
    const [thing] = readCost(config?.itemid ?? '');
    if (!config || !thing) return {};
    const itemName = String(cm.item[thing.id]?.[ITEM.name] ?? '');
    return { config, isOpen: true, itemName, itemData: GridFactory.createItemGridVo(thing.id, null, thing.count) };
}
