import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ResKind, ResUrl } from '#core/ResUrl';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BossRow } from '../model/bossRows';
import { dropGroup, firstNumber } from '../model/monsters';
import { canFight, dropsText } from './welfare';

/** A welfare boss: how often it still leaves something, and whether that can be had now. */
export class BossMiZangRender extends skinned(ItemRendererBase<BossRow>, 'BossMiZangRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        const monsterId = firstNumber(data?.showid);
        const monster = cm.getMonsterConfig(monsterId);
        if (!data || !monster) return;
        const counts = gd.xuanShang.allNumData[data.type];
        this.txt_name.text = data.typeName;
        this.txt_level.text = Lang.get('{0}级', monster.showLevel);
        this.img_head.source = ResUrl.url(monster.head, ResKind.head);
        this.img_top.visible = Boolean(gd.xuanShang.shoulingtopdic[data.type]);
        this.img_hint.visible = canFight(data);
        if (dropGroup(monsterId)) this.txt_num.runs = Html.toEle(dropsText(monsterId));
        else this.txt_num.text = counts ? `${counts.liveCount}/${counts.totalCount}` : '';
    }
}
