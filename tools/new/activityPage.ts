import { ACTIVITY_PAGES, LOGIN_REWARD_PAGES } from '#core/registries/activityPages';

const LOGIN_REWARD = 19824;

/** The show type of an activity's page; 0: the class is none. */
export function showTypeOf(name: string): number {
    const found = Object.entries(ACTIVITY_PAGES).find(([, page]) => page === name);
    return Number(found?.[0] ?? (Object.values(LOGIN_REWARD_PAGES).includes(name) ? LOGIN_REWARD : 0));
}

/** The files of an activity's page: its class with the cell of its list, their skins, and a scene that opens it. */
export const activityPageFiles = (
    name: string,
    exists: (name: string) => boolean,
    up: string,
): Record<string, string> => ({
    [`${name}.ts`]: classText(name, up),
    ...(!exists(`${name}Skin`) && { [`${name}Skin.xml`]: PAGE }),
    ...(!exists(`${name}RenderSkin`) && { [`${name}RenderSkin.xml`]: CELL }),
    [`${name}.scene.ts`]: sceneText(name, up),
});

const classText = (name: string, up: string): string => `\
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

export class ${name} extends skinned(ActivityPage, '${name}Skin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ${name}Render;
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.txt_time);
        this.updateInfo();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_item.items = [...goalsOf(this.actMsg.id)];
    }
}
`;

const PAGE = `\
<Skin width="900" height="576">
  <ActivityHead>
    <Label id="txt_time" style="text" right="24" bottom="13"/>
  </ActivityHead>
  <ListBox x="10" y="144" width="880" height="422">
    <Scroller left="8" right="8" top="8" bottom="8">
      <List id="list_item" layout="vertical" gap="4" align="justify"/>
    </Scroller>
  </ListBox>
</Skin>
`;

const CELL = `\
<Skin width="846" height="92">
  <Image source="row" left="0" right="0" top="0" bottom="0"/>
  <Label id="txt_name" style="text" x="24" width="220" verticalCenter="0"/>
  <List id="list_reward" itemRenderer="BagEquipRender" layout="horizontal" gap="12" x="260" verticalCenter="0" maxWidth="424"/>
  <Button id="btn_get" style="redRow" label="领取" width="130" right="20" verticalCenter="0"/>
</Skin>
`;

const sceneText = (name: string, up: string): string => `\
import { windowScene } from '#main/gallery';
import { openActivity, SCENE_ACTIVITY } from '${up}testGoals';

const goal = { type: 1, goalShow: '目标', showReward: '2#50' };

export default windowScene('${name}', {
    open: openActivity(${showTypeOf(name)}, {
        row: { name: '活动', param: '' },
        rows: { activitygoals: { [SCENE_ACTIVITY]: [1, 2, 3].map(at => ({ ...goal, id: SCENE_ACTIVITY, goal: at })) } },
    }),
});
`;
