import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { Long } from '#net/messages/Long';
import { PopUpBase } from '#ui/PopUpBase';
import { travelFrom } from '#ui/travelFrom';
import { LongYuanTransRender } from './LongYuanTransRender';

const REST = 2000;

/** Where a teleport stone leads to. */
export class LongYuanTransPop extends skinned(PopUpBase, 'LongYuanTransPopSkin') {
    private stone = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_btn.itemRenderer = LongYuanTransRender;
        const ways = this.list_btn as List<Row<'deliver'>>;
        this.hold(ways.onItemTap(way => this.travel(way.id)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.stone = Number(this.opd.data ?? this.opd.args[0] ?? 0);
        this.list_btn.items = readNumbers(String(cm.item[this.stone]?.[ITEM.useParameter] ?? ''))
            .map(id => cm.deliver[id])
            .filter(way => way !== undefined && Logic.checkCondition(way.showCondition) === true);
    }

    private travel(way: number): void {
        const now = DateUtil.serverNow();
        if (now - gd.player.transTime < REST) return ncm.err(Lang.get('传送石cd中'));
        if (!travelFrom(this, way)) return; // the stone is only spent when it leads somewhere
        uim.hide(UIType.BagPop); // the stone lay in it
        gd.player.transTime = now;
        BagModel.ins().send4(1, this.stone, Long.Zero, 0);
    }
}
