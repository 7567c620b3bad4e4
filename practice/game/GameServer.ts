import type { Clock } from '#platform/clock';
import { Activities } from './activities/Activities';
import { DailyGifts } from './activities/DailyGifts';
import { Funds } from './activities/Funds';
import { OnlineTime } from './activities/OnlineTime';
import { Bosses } from './bosses/Bosses';
import { Bounties } from './bosses/Bounties';
import { Challenge } from './bosses/Challenge';
import { Chat } from './Chat';
import type { MapData, PracticeData, Share } from './data';
import { features, joined } from './features';
import type { Monster } from './field/Monster';
import type { Player } from './field/Player';
import { Guilds } from './guilds/Guilds';
import { RedPackets } from './guilds/RedPackets';
import { Relations } from './guilds/Relations';
import { Works } from './guilds/Works';
import type { Handlers } from './handlers';
import { isChampion } from './instances/champions';
import { Instances } from './instances/Instances';
import { Line, type LineEnd } from './Line';
import { MysteryStore } from './MysteryStore';
import { Neighbours } from './neighbours/Neighbours';
import { type Newcomer, newRole } from './newRole';
import { Payments } from './Payments';
import { Friends } from './people/Friends';
import { Mails } from './people/Mails';
import { Teams } from './people/Teams';
import type { Role } from './Role';
import { activityRequests } from './requests/activities';
import { bagRequests } from './requests/bag';
import { blankAnswers } from './requests/blanks';
import { bossRequests } from './requests/bosses';
import { boxRequests } from './requests/boxes';
import { cartRequests } from './requests/cart';
import { chatRequests } from './requests/chat';
import { companionRequests } from './requests/companion';
import { compoundRequests } from './requests/compound';
import { craftRequests } from './requests/crafts';
import { fateRequests } from './requests/fate';
import { fightRequests } from './requests/fight';
import { gemRequests } from './requests/gems';
import { guildRequests } from './requests/guild';
import { hostingRequests } from './requests/hosting';
import { huntRequests } from './requests/hunts';
import { loginRequests } from './requests/login';
import { magicRequests } from './requests/magic';
import { outfitRequests } from './requests/outfits';
import { peopleRequests } from './requests/people';
import { rechargeRequests } from './requests/recharge';
import { riseRequests } from './requests/rise';
import { roleRequests } from './requests/role';
import { signatureRequests } from './requests/signatures';
import { skillRequests } from './requests/skills';
import { specialGearRequests } from './requests/specialGear';
import { storeRequests } from './requests/store';
import { strengthRequests } from './requests/strength';
import { taskRequests } from './requests/task';
import { travelRequests } from './requests/travel';
import { treasureRequests } from './requests/treasures';
import { walkRequests } from './requests/walk';
import { warehouseRequests } from './requests/warehouse';
import { weeklyRequests } from './requests/weekly';
import { REASON } from './role/Bag';
import { Crafts } from './role/Crafts';
import { Growth } from './role/Growth';
import { Hosting } from './role/Hosting';
import { Looks } from './role/Looks';
import { MagicSlots } from './role/MagicSlots';
import { SkillGrowth } from './role/SkillGrowth';
import { Training } from './role/Training';
import { Wardrobe } from './role/Wardrobe';
import { rules } from './rules';
import type { SaveFile } from './SaveFile';
import { Session } from './Session';
import { Hunts } from './tasks/Hunts';
import { Tasks } from './tasks/Tasks';
import { Weekly } from './tasks/Weekly';
import { World } from './World';
import { welcome } from './welcome';

const OWN: readonly Handlers[] = [
    blankAnswers,
    loginRequests,
    walkRequests,
    fightRequests,
    bagRequests,
    boxRequests,
    warehouseRequests,
    storeRequests,
    cartRequests,
    rechargeRequests,
    signatureRequests,
    strengthRequests,
    skillRequests,
    hostingRequests,
    roleRequests,
    taskRequests,
    huntRequests,
    weeklyRequests,
    activityRequests,
    travelRequests,
    chatRequests,
    craftRequests,
    fateRequests,
    specialGearRequests,
    riseRequests,
    outfitRequests,
    magicRequests,
    companionRequests,
    gemRequests,
    compoundRequests,
    treasureRequests,
    guildRequests,
    peopleRequests,
    bossRequests,
];
/** With those of all features. */
const allHandlers = (): Handlers => joined('requests', [...OWN, ...features().map(({ requests }) => requests)]);

const NO_MONEY = 2;
/** What the client shows once the line is cut. */
const RESTART = '服务器正在重启，请稍后重新登录';
const ELSEWHERE = '您的角色已在其他页面登录';
/** Ms until its line is cut: the words must arrive before. */
const HEARS = 1000;

export interface GameServerOptions {
    clock: Clock;
    data: PracticeData;
    saves: SaveFile;
    /** How late each message leaves, in ms. */
    latency?: () => number;
    random?: () => number;
    onError?: (error: unknown) => void;
    /** Four others play, too. */
    hasNeighbours?: boolean;
}

/** What a test may let go wrong; all off at first. */
interface Faults {
    /** Refuses every n-th step. */
    refuseStep: number;
    /** Passes over every n-th pick-up. */
    ignorePickUp: number;
    /** Tells of an entity that nobody has seen. */
    tellOfNobody: boolean;
    /** Lets monsters enter the view twice. */
    sendTwice: boolean;
}

/** The practice world's game server. It knows nothing of sockets: whoever connects hands in bytes and gets frames. */
export class GameServer {
    readonly clock: Clock;
    readonly data: PracticeData;
    readonly saves: SaveFile;
    readonly latency: () => number;
    readonly random: () => number;
    readonly faults: Faults = { refuseStep: 0, ignorePickUp: 0, tellOfNobody: false, sendTwice: false };
    readonly growth = new Growth(this);
    readonly wardrobe = new Wardrobe(this);
    readonly crafts = new Crafts(this);
    readonly magicSlots = new MagicSlots(this);
    readonly skillGrowth = new SkillGrowth(this);
    readonly hosting = new Hosting(this);
    readonly tasks = new Tasks(this);
    readonly hunts = new Hunts(this);
    readonly weekly = new Weekly(this);
    readonly guilds = new Guilds(this);
    readonly relations = new Relations(this);
    readonly friends = new Friends(this);
    readonly teams = new Teams(this);
    readonly mails = new Mails(this);
    readonly packets = new RedPackets(this);
    readonly works = new Works(this);
    readonly bosses = new Bosses(this);
    readonly bounties = new Bounties(this);
    readonly challenge = new Challenge(this);
    readonly instances: Instances;
    readonly activities: Activities;
    readonly onlineTime: OnlineTime;
    readonly dailyGifts = new DailyGifts(this);
    readonly funds = new Funds(this);
    readonly training: Training;
    readonly looks: Looks;
    readonly chat = new Chat(this);
    readonly payments = new Payments(this);
    readonly mystery = new MysteryStore(this);
    readonly sessions = new Set<Session>();
    private readonly handlers = allHandlers();
    world: World;
    neighbours: Neighbours | null = null;
    private readonly chances = new Map<string, number>();
    private readonly onError: (error: unknown) => void;

    constructor({ clock, data, saves, latency, random, onError, hasNeighbours }: GameServerOptions) {
        this.clock = clock;
        this.data = data;
        this.saves = saves;
        this.latency = latency ?? (() => rules.latency);
        this.random = random ?? Math.random;
        this.onError = onError ?? (error => console.error(error));
        this.world = new World(this);
        this.instances = new Instances(this);
        this.instances.open();
        this.training = new Training(this);
        this.looks = new Looks(this);
        this.activities = new Activities(this);
        this.onlineTime = new OnlineTime(this);
        if (hasNeighbours) {
            this.guilds.settle();
            this.neighbours = new Neighbours(this);
        }
        this.teams.start();
        this.relations.start();
        for (const { start } of features()) start?.(this);
        clock.every(rules.tick, () => this.world.tick());
        clock.every(rules.recovery.every, () => this.world.recover());
        clock.every(rules.saveEvery, () => saves.write());
    }

    /** The server's date in ms since 1970. */
    get date(): number {
        return this.clock.date;
    }

    /** The same in whole seconds, as most messages want it. */
    get seconds(): number {
        return Math.floor(this.clock.date / 1000);
    }

    /** Whether a person is in the game; else the world stands still. */
    get isWatched(): boolean {
        for (const { player, isPerson } of this.sessions) if (player && isPerson) return true;
        return false;
    }

    /** Everybody who is in the game. */
    *players(): Generator<Player> {
        for (const { player } of this.sessions) if (player) yield player;
    }

    /** Somebody who is in the game. */
    find(uid: number): Player | undefined {
        for (const player of this.players()) if (player.lid === uid) return player;
        return undefined;
    }

    /** Whether somebody has left the game, rather than lost his line just now. */
    hasLeft({ lid, role }: Player): boolean {
        return !this.find(lid) && 1000 * (this.seconds - role.leftAt) >= rules.lineWaits;
    }

    /** Somebody who has ever played. */
    roleOf(uid: number): Role | undefined {
        return this.find(uid)?.role ?? this.saves.roles().find(role => role.uid === uid);
    }

    roleNamed(name: string): Role | undefined {
        const player = [...this.players()].find(one => one.name === name);
        return player?.role ?? this.saves.roles().find(role => role.name === name);
    }

    /** `end`: where the answers go; `null` for a player who needs none. */
    connect(end: LineEnd | null): Session {
        const session = new Session(this, this.handlers, end && new Line(this.clock, this.latency, end));
        this.sessions.add(session);
        return session;
    }

    left(session: Session): void {
        this.leave(session);
        this.sessions.delete(session);
    }

    newRole(newcomer: Newcomer): Role {
        return newRole(this.data, newcomer, this.date, () => this.saves.newId());
    }

    isNameTaken(name: string): boolean {
        return this.saves.isNameTaken(name) || isChampion(name) || Boolean(this.neighbours?.isNamed(name));
    }

    enter(session: Session, role: Role): void {
        for (const other of this.sessions) {
            if (other !== session && other.player?.lid === role.uid) this.replace(other);
        }
        session.stage = 'inGame';
        this.guilds.prepare(role);
        session.player = this.world.enter(session, role);
        this.hosting.count(session.player);
        this.guilds.enter(session.player);
        welcome(session, session.player);
        this.guilds.welcome(session.player);
        this.packets.show(session.player);
        this.friends.show(session.player);
        this.friends.moved(session.player);
        this.mails.show(session.player);
        this.payments.handOver(session.player);
    }

    /** The same role has come on a new line: if somebody still sits at the old one, he is told. */
    private replace(session: Session): void {
        this.leave(session);
        session.send(43106, ELSEWHERE);
        this.clock.after(HEARS, () => session.cut());
    }

    leave(session: Session): void {
        const { player } = session;
        session.player = null;
        if (player) {
            this.teams.lost(player);
            player.role.leftAt = this.seconds;
            this.friends.moved(player);
            this.world.leave(player);
        }
    }

    /** The player's blow felled the monster: experience, and whoever counts kills. */
    killed(player: Player, { breed }: Monster): void {
        this.growth.gain(player, breed.experience);
        this.tasks.count(player, 'kill', breed.id);
        this.works.killed(player, breed.id);
        this.bounties.killed(player, breed.id);
    }

    /** The player stands on another map now. */
    mapChanged(player: Player): void {
        this.tasks.count(player, 'enterMap', player.role.map);
    }

    /** Tells what has changed in the player's bag; `reason` decides how the client shows it. */
    bagChanged(player: Player, reason: number): void {
        const news = player.bag.news(reason);
        if (!news) return;
        player.session.send(10003, news);
        this.tasks.look(player);
    }

    /** Takes the price of something; false: the player has been told that it lacks money. */
    charge(player: Player, money: number, price: number): boolean {
        if (player.bag.pay(money, price)) {
            this.activities.count(player, 'spendToday', money, price);
            this.bagChanged(player, REASON.plain);
            return true;
        }
        if (money === NO_MONEY) player.session.send(10031, money);
        else player.session.refuse(`${this.data.item(money)?.name ?? '货币'}不足`);
        return false;
    }

    /** Takes a price of several things, or none of them; false: the player has been told what is short. */
    chargeAll(player: Player, price: readonly Share[]): boolean {
        const short = price.find(({ itemId, count }) => player.bag.total(itemId) < count);
        if (short) return this.charge(player, short.itemId, short.count);
        for (const { itemId, count } of price) player.bag.pay(itemId, count);
        this.bagChanged(player, REASON.plain);
        return true;
    }

    /** Whether a test wants this one to go wrong. */
    isFaulty(fault: 'refuseStep' | 'ignorePickUp'): boolean {
        const every = this.faults[fault];
        const count = (this.chances.get(fault) ?? 0) + 1;
        this.chances.set(fault, count);
        return every > 0 && count % every === 0;
    }

    mapData(id: number): MapData | undefined {
        return this.data.maps.find(map => map.id === id);
    }

    /** Warns everybody, then starts the world anew: all lines are cut, the roles stay. */
    restart(after: number): void {
        for (const { session } of this.players()) {
            session.send(7004, `服务器将在${Math.ceil(after / 1000)}秒后重启`);
            session.send(43106, RESTART);
        }
        this.clock.after(after, () => {
            this.close();
            this.world = new World(this);
            this.instances.open();
            if (this.neighbours) this.neighbours = new Neighbours(this);
        });
    }

    /** Sends everybody away and keeps what they have. */
    close(): void {
        for (const session of [...this.sessions]) session.cut();
        this.saves.write();
    }

    report(id: number, error: unknown): void {
        this.onError(error instanceof Error ? Object.assign(error, { request: id }) : error);
    }
}
