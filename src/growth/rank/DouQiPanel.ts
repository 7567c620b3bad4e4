/*
 * Shows the player's fighting spirit with its attributes now and next, and lets it be raised or
 * leads to the continent where it can be. refr binds the subjects and sets up the figure, and
 * updateInfo draws the rest; later news repeats updateInfo alone. The row is read anew from
 * gd.douqi.cfgId wherever it is needed, so no copy can grow stale. The server is asked for an
 * upgrade in strengthen, and the new state is drawn when news of it arrives.
 */
import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { FenghaoModel } from '#net/messages/groups/FenghaoModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';

const RULES = 2538;
const NOTICE = TextStyle.bad;
const SCALE = 1.44;
/** It is raised on some continents only. */
const NEWS: readonly number[] = [Notif.fightingSpiritChanged, Notif.bagChanged, Notif.mapEntered];

/** Raises the player's fighting spirit. */
export class DouQiPanel extends skinned(UIBase, 'DouQiPanelSkin') {
    private figure: UIPlayerAnimation | null = null;
    /** Behind the player, and before it. */
    private readonly auras = [new UISceneEffectAnimation(), new UISceneEffectAnimation()];
    private shownAura = '';

    private get row(): Row<'douqi'> | undefined {
        return cm.douqi[gd.douqi.cfgId];
    }

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        this.addAutoEventListener(this.strengthen, this.btn_up);
        this.addAutoEventListener(() => {
            // The target is the place named by the next row, looked up at the time of the tap;
            // without a next row it is 0.
            travelFrom(this, cm.douqi[this.row?.nextId ?? 0]?.deliverid ?? 0, true);
        }, this.txt_link);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.douqi, gd.bag, gd.player);
        this.figure?.init(gd.player, SCALE);
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    override dispose(): void {
        // The figure is null until myCreated has run, hence the optional call.
        for (const part of [this.figure, ...this.auras]) part?.dispose();
        super.dispose();
    }

    updateInfo(): void {
        const { row } = this;
        const next = cm.douqi[row?.nextId ?? 0];
        const land = cm.map[gd.map.curMapId]?.landid ?? 0;
        // The continent must be known and at least that of the next row. If the next row asks for
        // 3, land 2 shows the link while 3 and 4 show the button; an unknown map gives land 0,
        // which does not count as there.
        const isThere = next !== undefined && land > 0 && land >= next.landid;
        this.txt_name.text = row?.name ?? '';
        this.grp_up.visible = isThere;
        this.txt_link.visible = next !== undefined && !isThere;
        this.updateHint(this.btn_up, isThere && gd.douqi.checkUpgrade());
        // Away from the right continent the price is emptied as well.
        const cost = isThere ? row?.costitem : '';
        this.addCost(this.gp_cost, cost);
        // Until the server has told the row, there is nothing to take attributes or models from,
        // so the rest is left as it is.
        if (!row) return;
        const notice = (text: string): string => Html.str(Lang.get(text), getCol(NOTICE));
        this.cur_attr.runs = Html.toEle(attributesIn(row.attr, NOW) || notice('提升斗气可获得属性加成!'));
        this.next_attr.runs = Html.toEle(next ? attributesIn(next.attr, NEXT) : notice('斗气已达最高等级!'));
        if (next) this.txt_link.runs = Html.getHTML(Lang.get('请前往第{0}大陆升级', next.landid), getCol(NEXT), true);
        this.showAura(row.specialres);
    }

    private showAura(models: string): void {
        // updateInfo runs again whenever the bag changes; without this check the same aura would
        // start afresh each time.
        if (!models || models === this.shownAura) return;
        this.shownAura = models;
        const [front = 0, back = 0] = readNumbers(models);
        // Models 7 and 9 mean 7 in front and 9 behind, so the turned list gives 9 to the first
        // aura and 7 to the second. A 0 clears the old aura and puts nothing in its place.
        [back, front].forEach((model, at) => {
            this.auras[at]?.dispose();
            if (model) this.auras[at]?.init1(this.grp_effect, model, undefined, undefined, 100, 'add');
        });
    }

    private strengthen(): void {
        const { row } = this;
        if (!row) return;
        // Finds the first thing held in too small a number. If there is one, the player is shown
        // where to get it and nothing is sent.
        const lack = readCost(row.costitem).find(({ id, count }) => gd.bag.getCount(id, true) < count);
        if (!lack) return FenghaoModel.ins().send3(1);
        quickGetItem(lack.id);
        ncm.err(Lang.get('材料不足'));
    }
}
