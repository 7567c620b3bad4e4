import { ACTIVITY_PAGES, LOGIN_REWARD_PAGES } from '#core/registries/activityPages';
import { arrange, type KnownPart } from './arrange';

const LOGIN_REWARD = 19824;
/** Below the head, as an activity's window has it. */
const AREA = { left: 10, top: 144, width: 880, height: 422 };
/** Stands in the head. */
const TIME = /^(txt|label)_time$/;
/** What a page has of which nothing is known yet. */
const USUAL: readonly KnownPart[] = [{ id: 'list_item', kind: 'list' }];
/** Lists of things, which need no cell of their own. */
const THINGS = /reward|award|equip|get/i;

/** The show type of an activity's page; 0: the class is none. */
export function showTypeOf(name: string): number {
    const found = Object.entries(ACTIVITY_PAGES).find(([, page]) => page === name);
    return Number(found?.[0] ?? (Object.values(LOGIN_REWARD_PAGES).includes(name) ? LOGIN_REWARD : 0));
}

interface Page {
    name: string;
    skin: string;
    parts: readonly KnownPart[];
    /** Shows an item. */
    slot: string;
    /** The way to the folder of activities. */
    up: string;
}

/** The files of an activity's page: its class with the cell of its list, their skins, and a scene that opens it. */
export function activityPageFiles(page: Page, exists: (name: string) => boolean): Record<string, string> {
    const { name, skin, slot, up } = page;
    const parts = page.parts.length ? page.parts : USUAL;
    const list = parts.find(({ kind, id }) => kind === 'list' && !THINGS.test(id))?.id;
    const time = parts.find(({ id }) => TIME.test(id))?.id ?? 'txt_time';
    return {
        [`${name}.ts`]: list ? listPage(name, skin, up, time, list) : plainPage(name, skin, up, time),
        ...(!exists(skin) && { [`${skin}.xml`]: skinText(parts, time, slot) }),
        ...(list && !exists(`${name}RenderSkin`) && { [`${name}RenderSkin.xml`]: CELL }),
        [`${name}.scene.ts`]: sceneText(name, up),
    };
}

const listPage = (name: string, skin: string, up: string, time: string, list: string): string => `\
import { BoxUtil } from '#core/BoxUtil';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '${up}ActivityPage';
import { claimGoal, GOAL_NEWS } from '${up}goals/goalStatus';
import { goalsOf } from '${up}model/ActivityGoals';

class ${name}Render extends skinned(ItemRendererBase<Row<'activitygoals'>>, '${name}RenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && claimGoal(this.data));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        this.txt_name.text = this.data.goalShow;
        this.list_reward.items = BoxUtil.getItemOrBox(this.data.showReward);
    }
}

export class ${name} extends skinned(ActivityPage, '${skin}') {
    override myCreated(): void {
        super.myCreated();
        this.${list}.itemRenderer = ${name}Render;
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.${time});
        this.updateInfo();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.${list}.items = [...goalsOf(this.actMsg.id)];
    }
}
`;

const plainPage = (name: string, skin: string, up: string, time: string): string => `\
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '${up}ActivityPage';
import { GOAL_NEWS } from '${up}goals/goalStatus';

export class ${name} extends skinned(ActivityPage, '${skin}') {
    override refr(): void {
        super.refr();
        this.showTimeLeft(this.${time});
        this.updateInfo();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {}
}
`;

function skinText(parts: readonly KnownPart[], time: string, slot: string): string {
    const others = parts.filter(({ id }) => id !== time);
    return [
        '<Skin width="900" height="576">',
        '  <ActivityHead>',
        `    <Label id="${time}" style="text" right="24" bottom="13"/>`,
        '  </ActivityHead>',
        ...arrange(others, AREA, slot).map(line => `  ${line}`),
        '</Skin>',
        '',
    ].join('\n');
}

const CELL = `\
<Skin width="846" height="92">
  <Image source="row" left="0" right="0" top="0" bottom="0"/>
  <Label id="txt_name" style="text" x="24" width="220" verticalCenter="0"/>
  <List id="list_reward" itemRenderer="BagEquipRender" layout="horizontal" gap="12" x="260" verticalCenter="0"/>
  <Button id="btn_get" style="redRow" label="领取" width="130" right="20" verticalCenter="0"/>
</Skin>
`;

const sceneText = (name: string, up: string): string => `\
import { windowScene } from '#main/gallery';
import { openActivity, SCENE_ACTIVITY } from '${up}sceneGoals';

const goal = { type: 1, goalShow: '目标', showReward: '2#50' };

export default windowScene('${name}', {
    open: openActivity(${showTypeOf(name)}, {
        row: { name: '活动', param: '' },
        rows: { activitygoals: { [SCENE_ACTIVITY]: [1, 2, 3].map(at => ({ ...goal, id: SCENE_ACTIVITY, goal: at })) } },
    }),
});
`;
