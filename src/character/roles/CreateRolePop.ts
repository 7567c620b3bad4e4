/*
 * Puts the role screen `CreateRoleUICtrl` into a window and connects it to the running game. The
 * screen acts through the `actions` object, which sends requests; answers come back through
 * `update` and are passed on to the screen. Creating a role starts a wait on
 * `reconnecting.answer`, and a refusal or a message from the server ends it.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PlatformManager } from '#core/PlatformManager';
import { isMiniGame, js_gameVars } from '#core/settings';
import { VekGame } from '#core/VekGame';
import { CreateRoleUICtrl } from '#front/role/CreateRoleUICtrl';
import { isOn } from '#front/settings';
import { enterRole } from '#net/enterRole';
import { NoticeModel } from '#net/messages/groups/NoticeModel';
import { UserModel } from '#net/messages/groups/UserModel';
import { host } from '#platform/host';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { UIBase } from '#ui/UIBase';

const REFUSED = [7002, 7003];
const TOLD = [7001, 7004];

/** The role screen for players who leave their role without leaving the game. */
export class CreateRolePop extends UIBase {
    /**
     * Null while the window is closed, so late notifications and resizes pass by without effect.
     */
    private roles: CreateRoleUICtrl | null = null;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, NoticeModel.ins());
        // Makes the role just played the last login in the stored role message, before the screen
        // is built or told to list its roles.
        if (js_gameVars.createRoleMsg) Reflect.set(js_gameVars.createRoleMsg, 'lastLoginUid', gd.player.uid);
        if (this.roles) {
            this.roles.rolesListed(); // again, after a lost connection
            // The existing screen is kept, since a second one would be added on top of it.
            return;
        }
        AlertDlgManager.ins.destroy(); // what the last role was asked is no question for the next
        this.roles = this.addChild(new CreateRoleUICtrl(actions));
        Object.assign(this.roles, { left: 0, right: 0, top: 0, bottom: 0 });
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.randomNameArrived) this.roles?.nameProposed(String(data));
        // Names are handed over above this check, so they arrive even during a reconnection;
        // refusals and messages do not.
        if (gd.serv.reconnecting) return; // the server speaks of the login, not of a role
        if (REFUSED.includes(id)) this.roles?.refused(String(data));
        else if (TOLD.includes(id)) this.roles?.told([data].flat().join('\n'));
        else return;
        // Reached only for the listed ids; others return above and leave the wait running.
        VekGame.Instance.reconnecting.answer.settle();
    }

    override onResize(width: number, height: number): void {
        Object.assign(this, { width, height });
        this.roles?.onResize(width, height);
    }

    override closed(): void {
        super.closed();
        this.roles?.dispose();
        // Lets the next `refr` build a new screen instead of reusing the disposed one.
        this.roles = null;
    }
}

const actions: ConstructorParameters<typeof CreateRoleUICtrl>[0] = {
    needsCode: () => false,
    enter: enterRole,
    create(name, sex, career) {
        // The wait begins before the request goes out, so that its answer finds something to
        // settle.
        VekGame.Instance.reconnecting.answer.expect();
        UserModel.ins().send3(name, sex, career);
    },
    askName: sex => UserModel.ins().send4(sex),
    leave() {
        const canLeave = isMiniGame() || isOn(js_gameVars.isMobile);
        if (canLeave) host.reload('刷新游戏');
        // Tells the screen whether a reload was asked for; elsewhere nothing happens and the
        // answer is false.
        return canLeave;
    },
    service() {
        PlatformManager.Instance.sendReqToNative('ReqOpenKeFu');
        return isOn(js_gameVars.isAdroid); // a page has nobody to ask
    },
};
