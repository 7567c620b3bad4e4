/*
 * Lists the wine tables of the current map in the panel and marks each of them on the ground with
 * a label and, if it has one, an effect. `refr` does both; `wineTablesChanged` refills only the
 * list, because the marks do not depend on who holds a table. What is put into the scene lies
 * outside the panel, so its removal is registered with `hold`.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { TextLayout } from '#platform/text/TextLayout';
import { PLAIN } from '#platform/text/TextRun';
import { TextView } from '#platform/text/TextView';
import { UIBase } from '#ui/UIBase';
import { SceneEffectManager } from '#world/effects/SceneEffectManager';
import { GameDefine } from '#world/map/GameDefine';
import { SceneLayer } from '#world/scene/SceneLayer';
import type { WineTable } from './JiQingPaoDianRender';

/** Each table lights up so many ms after the one before it. */
const ONE_BY_ONE = 100;
const SIZE = 22;

/**
 * `filter` makes a new array, so `fill` may sort the result in place without touching the table.
 */
const tablesHere = (): Row<'paodianCfg'>[] =>
    Object.values(cm.paodianCfg).filter(({ mapid }) => mapid === gd.map.curMapId);

/** The wine tables of the map: it lists them, and marks them on the ground as long as it lives. */
export class JiQingPaoDianCtrl extends skinned(UIBase, 'JiQingPaoDianCtrlSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.fill();
        tablesHere().forEach((table, at) => {
            this.mark(table, at);
        });
    }

    override update(id: number): void {
        if (id === Notif.wineTablesChanged) this.redraw(this.fill);
    }

    private fill(): void {
        // The part before `#` is the id of a table that is taken: '2#9' marks table 2.
        const taken = gd.arpgInst.jiqingpaodianData.map(entry => Number(entry.split('#')[0]));
        this.list.items = tablesHere()
            .sort((a, b) => b.id - a.id)
            .map(
                ({ id, number, color }): WineTable => ({
                    id,
                    color,
                    paodian: Lang.get('{0}倍酒台', number),
                    name: Lang.get(taken.includes(id) ? '已占领' : '无'),
                }),
            );
    }

    private mark({ pointX, pointY, effectid, number, color }: Row<'paodianCfg'>, at: number): void {
        // Half a cell is added to hit the middle of the cell: a `pointX` of 8 lies 8.5 cell widths
        // from the left.
        const x = (pointX + 0.5) * GameDefine.MAP_GRID_WIDTH;
        const y = (pointY + 0.5) * GameDefine.MAP_GRID_HEIGHT;
        if (effectid)
            this.later(ONE_BY_ONE * at, () => {
                // The first effect starts after 0 ms, the third after 200. Its removal can be
                // registered only here, once the effect exists.
                const effect = SceneEffectManager.Instance.addEffect(effectid, null, x, y, SceneLayer.groundEffects);
                this.hold(() => effect?.die());
            });
        const layout = new TextLayout([{ text: Lang.get('{0}倍酒台', number) }], {
            ...PLAIN,
            size: SIZE,
            color: getCol(color),
        });
        layout.place(layout.width);
        const label = new TextView();
        label.write(layout);
        // Moving back by half the width and height centres the text on the point of the effect.
        label.position.set(x - layout.width / 2, y - layout.height / 2);
        late.GameSceneManager.Instance.getLayer(SceneLayer.texts)?.addChild(label);
        this.hold(() => label.destroy());
    }
}
