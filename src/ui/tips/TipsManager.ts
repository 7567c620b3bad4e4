import { Capability } from '#core/Capability';
import type { TipsManagerContract } from '#core/contracts/TipsManagerContract';
import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { clock, type Timer } from '#platform/clock';
import { input } from '#platform/input';
import { makeNamed } from '../classes';
import { TipBase, type TipsOwner } from '../TipBase';
import { AttrTips } from './AttrTips';
import { NormalTips } from './NormalTips';
import { SkillTips } from './SkillTips';

/** What a tip tells of. */
export const TipKind = { text: 0, item: 1, skill: 2, equipment: 4, attributes: 5 } as const;

/** Asked for by a link in a text. */
const FROM_LINK = 10;
/** The tap that opened a tip must not close it. */
const ARMED_AFTER = 200;

const EQUIPMENT_TIP = 'ArmTipsSimple';
const ITEM_TIPS: Readonly<Record<number, string>> = {
    [TipKind.item]: 'ToolTipsSimple',
    [TipKind.equipment]: EQUIPMENT_TIP,
};

/** Shows one tip of a kind at a time, and beside it up to two pieces of equipment to compare with. */
export class TipsManager implements TipsManagerContract, TipsOwner {
    static readonly Instance = new TipsManager();
    _curTip: TipBase | null = null;
    secondTips: TipBase | null = null;
    thirdTips: TipBase | null = null;
    private readonly _tips = new Map<number, TipBase | null>();
    /** The timer that arms tap-to-close. */
    private tt: Timer | null = null;
    private disarm = (): void => {};

    private get _container(): Group {
        return baseLayer.getLayerByUIType(UILayer.tips);
    }

    /** Makes the plain tips; those of items are made when they are first needed. */
    init(): void {
        const { text, skill, attributes } = TipKind;
        this._tips.set(text, new NormalTips()).set(skill, new SkillTips()).set(attributes, new AttrTips());
    }

    showTips(kind: number, data?: unknown, from?: number, x = 0, y = 0, depth = 1, outsideWidth = -1): void {
        if (this._curTip && this._curTip.tipsType !== kind) {
            this._curTip.hide();
            this._curTip = null;
        }
        const tip = this.take(kind, depth);
        if (tip) {
            tip.manager = this;
            tip.tipsType = kind;
            tip.fromOuntSideWidth = outsideWidth;
            this._container.addChild(tip);
            tip.show(data, from, x, y);
        }
        if (from === FROM_LINK && !Capability.mobileUI) this.clickCloseTip(true);
    }

    closeTip(): void {
        this.clickCloseTip(false);
        this._curTip?.hide();
        for (const tip of [this.secondTips, this.thirdTips]) {
            tip?.hide();
            tip?.dispose();
        }
        this._curTip = this.secondTips = this.thirdTips = null;
    }

    /** Arms or disarms the next tap anywhere, which then closes the tips. */
    clickCloseTip(arm: boolean): void {
        clock.cancel(this.tt);
        this.tt = null;
        this.disarm();
        if (!arm) return;
        this.tt = clock.after(ARMED_AFTER, () => {
            this.tt = null;
            this.disarm = input.on('end', () => this.closeTip());
        });
    }

    /** The tip that is shown at this depth; from the second on, tips are made when they are needed. */
    private take(kind: number, depth: number): TipBase | null {
        if (depth === 1) {
            const name = ITEM_TIPS[kind];
            if (name && !this._tips.has(kind)) this._tips.set(kind, makeNamed(name, TipBase));
            this._curTip = this._tips.get(kind) ?? null;
            return this._curTip;
        }
        const place = depth === 2 ? 'secondTips' : 'thirdTips';
        this[place] ??= makeNamed(EQUIPMENT_TIP, TipBase);
        return this[place];
    }
}
