/*
 * Joins the role screen's view to the login. The view is handed callbacks that enter or create a
 * role, ask for a random name and leave, while the scene puts it on the shared place, disposes it
 * when hidden, and passes sizes and messages on to it.
 */
import { QufuMessageHandler } from '#front/login/QufuMessageHandler';
import type { RoleLogin } from '#front/login/RoleLogin';
import { qufu } from '#front/qufu';
import { isMiniGame, js_gameVars, numberOf } from '#front/settings';
import { SceneBase, SceneManager } from '#front/start/SceneManager';
import { host } from '#platform/host';
import { CreateRoleUICtrl } from './CreateRoleUICtrl';

/** The role screen of the front. */
export class RoleScene extends SceneBase {
    readonly view: CreateRoleUICtrl;

    constructor(login: RoleLogin) {
        super();
        this.view = new CreateRoleUICtrl({
            needsCode: () => Boolean(qufu.needInvitateCode),
            enter: uid => login.enter(uid),
            create: (name, sex, career, code) => login.create(name, sex, career, code),
            askName: sex => QufuMessageHandler.sendReqRandomNameMessage(sex),
            leave() {
                // The answer tells the view whether leaving was possible: outside a mini game,
                // with `isMobile` other than 1, nothing is reloaded and it gets false.
                const canLeave = isMiniGame() || numberOf(js_gameVars.isMobile) === 1;
                if (canLeave) host.reload('刷新游戏');
                return canLeave;
            },
            service: () => false,
        });
    }

    override show(): void {
        SceneManager.place.addChild(this.view);
    }

    override hide(): void {
        this.view.dispose();
    }

    override onResize(width: number, height: number): void {
        this.view.onResize(width, height);
    }

    override say(text: string): void {
        this.view.told(text);
    }
}
