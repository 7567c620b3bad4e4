import { qufu } from '#front/qufu';
import { CAREER_NAMES, type RoleList, slotsOf, withRole } from '#front/role/roles';
import { js_gameVars } from '#front/settings';
import type { Incoming } from '#net/messages/group';
import { NoticeModel } from '#net/messages/groups/NoticeModel';
import { UserModel } from '#net/messages/groups/UserModel';
import type { Long } from '#net/messages/Long';
import { log } from '#platform/log';
import { QFPlatformManager } from './QFPlatformManager';
import { QufuMessageHandler } from './QufuMessageHandler';

type Message = Incoming<typeof UserModel.def> | Incoming<typeof NoticeModel.def>;

/** What follows from the server's answers; the front's screens do it. */
export interface LoginSteps {
    /** The player has asked for a role: the server owes an answer. */
    asked(): void;
    /** The account's roles have come: choose one, or make one. */
    showRoles(): void;
    /** A proposed name has come. */
    showRandomName(name: string): void;
    /** The invitation code was refused. */
    codeRefused(): void;
    /** The server let the role in. */
    accepted(): void;
    /** The server does not know the account, or not this token. */
    loginRefused(text: string): void;
    /** It refused a new role, or the chosen one. */
    roleRefused(text: string): void;
    say(text: string): void;
}

const NEW_ROLE_REPORT = 2;

/** Follows the server from the login to the accepted role, over as many connections as it takes. */
export class RoleLogin {
    /** The role that the player has chosen. */
    private chosen: Long | null = null;
    /** Name of a role that was asked for and may have been made. */
    private asked = '';
    private isNew = false;
    private hasRoles = false;
    private isIn = false;

    constructor(private readonly steps: LoginSteps) {
        UserModel.ins().addObserver(this);
        NoticeModel.ins().addObserver(this);
    }

    /** The server let the role in on the connection as it is now. */
    get isAccepted(): boolean {
        return this.isIn;
    }

    /** A new connection: the server knows nothing of the last one. */
    begin(): void {
        this.hasRoles = this.isIn = false;
    }

    enter(uid: Long): void {
        this.chosen = uid;
        this.steps.asked();
        QufuMessageHandler.sendReqTryEnterGameMessage(uid);
    }

    create(name: string, sex: number, career: number, code: string | null): void {
        this.asked = name;
        this.steps.asked();
        if (code === null) QufuMessageHandler.sendReqCreateRoleMessage(name, sex, career);
        else QufuMessageHandler.sendReqUseInvitateCodeMessage(name, sex, career, code);
    }

    /** From now on somebody else hears the server. */
    end(): void {
        UserModel.ins().removeObserver(this);
        NoticeModel.ins().removeObserver(this);
    }

    update(...[id, data]: Message): void {
        switch (id) {
            case 1002:
                this.rolesListed(data);
                break;
            case 1005:
                if (js_gameVars.createRoleMsg) js_gameVars.createRoleMsg.randomRoleName = data;
                this.steps.showRandomName(data);
                break;
            case 1011:
                log.warn(`版本不匹配，服务端版本：${data}`);
                break;
            case 1018:
                if (js_gameVars.createRoleMsg) js_gameVars.createRoleMsg = withRole(js_gameVars.createRoleMsg, data);
                this.asked = '';
                this.isNew = true;
                this.enter(data.uid);
                break;
            case 1026:
                this.asked = '';
                this.steps.codeRefused();
                break;
            case 1029:
                this.letIn();
                break;
            case 1033:
                qufu.needInvitateCode = data;
                break;
            case 7001:
                this.steps.say(data.join('\n'));
                break;
            case 7004:
                this.steps.say(data);
                break;
            case 7002:
            case 7003:
                this.refused(data);
        }
    }

    /** After a loss the player goes on where the connection broke, without choosing again. */
    private rolesListed(roles: RoleList): void {
        js_gameVars.createRoleMsg = roles;
        this.hasRoles = true;
        const slots = slotsOf(roles);
        const made = this.asked ? slots.find(slot => slot.name === this.asked) : undefined;
        this.isNew ||= made !== undefined;
        this.asked = '';
        const uid = made?.uid ?? slots.find(slot => slot.uid.equals(this.chosen))?.uid;
        if (uid) this.enter(uid);
        else this.steps.showRoles();
    }

    private letIn(): void {
        const { chosen } = this;
        const { createRoleMsg } = js_gameVars;
        if (!chosen) return;
        this.isIn = true;
        js_gameVars.acceptedUid = chosen;
        if (createRoleMsg) createRoleMsg.lastLoginUid = chosen;
        if (this.isNew) this.reportNewRole(chosen);
        this.isNew = false;
        this.steps.accepted();
    }

    private refused(text: string): void {
        if (!this.hasRoles) {
            this.steps.loginRefused(text);
            return;
        }
        if (this.isIn) {
            this.steps.say(text);
            return;
        }
        this.asked = '';
        this.chosen = null;
        this.steps.roleRefused(text);
    }

    private reportNewRole(uid: Long): void {
        const role = slotsOf(js_gameVars.createRoleMsg).find(slot => slot.uid.equals(uid));
        const { username, serverHost, server_id, serverName } = js_gameVars;
        if (role)
            QFPlatformManager.Instance.dataReport({
                uid: username,
                server_host: serverHost,
                server_id,
                server_name: serverName,
                data_type: NEW_ROLE_REPORT,
                role_id: uid.toLongString(),
                role_name: role.name,
                role_level: role.level,
                fight: 0,
                role_career: CAREER_NAMES[role.career],
                role_sex: role.sex,
                vip_level: 0,
                zsLv: 0,
            });
        QufuMessageHandler.reportPlatformInfo();
    }
}
