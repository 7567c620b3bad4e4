import { Capability } from '#core/Capability';
import type { Entity } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { Rect } from '#kit/Rect';
import { needs } from '#kit/skins/skinned';
import type { Long } from '#net/messages/Long';
import { frame } from '#platform/frame';
import { UIBase } from '#ui/UIBase';
import { FighterObject } from '#world/entities/objects/FighterObject';
import { BuffRender } from './BuffRender';
import { H5BuffInfoDialog } from './H5BuffInfoDialog';
import type { ShownBuff } from './ShownBuff';

interface Parts {
    txt_hp: Label;
    img_hp: Image;
    /** Cuts the bar off at what is left. */
    rect_hp: Rect;
    /** The entity's buffs; whatever comes or goes, the others close up. */
    buffGro: Group;
}

/** What the bars of monsters and players share: whose it is, its hit points as they are seen to fall, and its buffs. */
export abstract class BloodView extends needs<Parts>()(UIBase) {
    headentity: Entity | null = null;
    /** Buff of the server -> its icon. */
    blists: Dict<BuffRender> = {};
    /** Origin of its buff list. */
    protected abstract readonly origin: number;
    private shownHp = -1;
    /** The icons whose texts were asked for last. */
    private listed: Group | null = null;

    protected get fighter(): FighterObject | null {
        const fighter = this.headentity?.fighterObject;
        return fighter instanceof FighterObject ? fighter : null;
    }

    /** Shows the name, the hit points and all that is told about the entity. */
    abstract setHeadiInfo(): void;

    setselect(entity: Entity | null): void {
        this.headentity = entity;
        this.setHeadiInfo();
        this.initBuff();
    }

    override refr(): void {
        super.refr();
        this.hold(frame.add('redraw', () => this.fighter && this.fighter.delayhp !== this.shownHp && this.showHp()));
    }

    /** The bar falls with the blow, not with the news of it. */
    protected showHp(hp = this.fighter?.delayhp ?? 0): void {
        this.shownHp = this.fighter?.delayhp ?? 0;
        const part = Math.max(0, Math.min(1, hp / (this.fighter?.maxHp || 1)));
        this.txt_hp.text = `${this.percent(part)}%`;
        this.rect_hp.width = part * this.img_hp.width;
    }

    protected abstract percent(part: number): number;

    /** Shows all buffs of the entity anew. */
    initBuff(): void {
        this.buffGro.disposeChildren();
        this.blists = {};
        for (const buff of Object.values(this.fighter?.arpgBuffList ?? {})) this.addIcon(buff, buff.id);
    }

    addBuff(id: Long): void {
        const buff = this.fighter?.arpgBuffList[id.toString()];
        if (!buff) return;
        const icon = this.blists[id.toString()];
        if (icon) icon.data = buff;
        else this.addIcon(buff, id);
        this.updateBuffDetails();
    }

    removeBuff(id: Long): void {
        const icon = this.blists[id.toString()];
        if (!icon) return;
        icon.dispose();
        delete this.blists[id.toString()];
        this.updateBuffDetails();
    }

    /** The open list of these buffs follows them. */
    updateBuffDetails(): void {
        const dialog = uim.getUI(UIType.H5BuffInfoDialog);
        if (dialog instanceof H5BuffInfoDialog && dialog.from === this.origin) dialog.updateInfo(this.listedBuffs);
    }

    /** Lists the buffs with their texts. */
    initBuffDetails(group = this.buffGro): void {
        this.listed = group;
        uim.show(UIType.H5BuffInfoDialog, new UIData(this.listedBuffs, this.origin));
    }

    private get listedBuffs(): ShownBuff[] {
        const icons = (this.listed ?? this.buffGro).children;
        return icons.flatMap(icon => (icon instanceof BuffRender && icon.data ? [icon.data] : []));
    }

    protected addIcon(buff: ShownBuff, id?: Long, group = this.buffGro): void {
        const icon = group.addChild(new BuffRender());
        icon.data = buff;
        if (id) this.blists[id.toString()] = icon;
        if (Capability.mobileUI) return; // a finger opens the list
        icon.on('rollOver', ({ x, y }) =>
            uim.show(UIType.BuffSmallTips, new UIData({ info: icon.data, pox: x, poy: y })),
        );
        icon.on('rollOut', () => uim.hide(UIType.BuffSmallTips));
    }
}
