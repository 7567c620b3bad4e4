import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import type { UIBase } from '#ui/UIBase';

/** Makes a hunt the current one, as its counts are kept only then. Who digs for another one goes on with that afterwards. */
export function lookAtHunt(page: UIBase, hunt: Row<'activitys'> | null): void {
    const { xunbao } = gd;
    const before = xunbao.xunbaoWaAct;
    xunbao.xunbaoWaAct = hunt;
    if (uim.getUI(UIType.DigButtonCtrl))
        page.hold(() => {
            xunbao.xunbaoWaAct = before;
            xunbao.clearXunbaoEntity(); // the other one's treasures
        });
}
