import { ofFeatures } from '../features';
import { bossSettings } from './bosses';
import { NEVER } from './conditions';
import { challengeSettings } from './extreme';
import { guildSettings } from './guilds';
import { ITEM } from './items/ids';
import { SETS, setPiece } from './items/sets';
import { gems, MATERIAL } from './materials';
import { table } from './table';

/** Settings of single rules: one text each; features without content are closed. */
const VALUES: Record<number, string> = {
    ...guildSettings,
    1: '0#200', // second: hunt warehouse capacity (a#capacity#...)
    66: '', // use types remembered after use
    86: '云游客#无名侠#江湖散人&1001#1002#1003', // invented finds, other kinds (names#...&items#...)
    130: '云游客#无名侠#江湖散人&1001#1002#1003', // invented finds, kind 1 (names#...&items#...)
    143: NEVER, // magic-treasure slots wearable
    188: '', // tasks whose guide always starts
    500: '0#3', // bought claims of boss type 16 (x#max)
    501: '2#50&2#100&2#200', // price of the n-th claim (item#count&...)
    9604: '4#0', // first: daily robberies of carts (limit#...)
    9701: '', // items that keep their use prompt
    9901: '9901', // tomb of a boss
    10301: '0#0#5', // third: dig time (a#b#seconds)
    10801: '10801', // way to the recycling NPC
    10802: '10802', // way to the warehouse NPC
    11401: '100', // level below which the wear prompt counts down
    11802: '', // buff skills cast by themselves (icon#skill#setting&...)
    12901: `${NEVER}#${NEVER}#${NEVER}#${NEVER}#${NEVER}&未开启#未开启#未开启#未开启#未开启`, // camp slot conditions and texts (c#c#c#c#c&text#text#text#text#text)
    13602: '', // levels that offer the download
    13901: '1|1#5000&2#50&2003#10', // terminal page reward (condition|item#count&...)
    14101: '', // windows opened on accept (task#ui-tab&...)
    16001: '311', // random scroll bought by auto-play
    16901: '600#600#600', // lengths of the guild boss stages (s#s#s)
    17906: '0', // title of the disguised hunter
    20001: '80', // highest level of the beginner buff
    21001: '', // level that starts guide 300
    21801: '99999', // level of the group-VIP icon
    26101: '0#0', // first: open day of double boss rewards (day#...)
    26301: '1#1000|1#500', // 5v5 victory, defeat (reward|reward)
    28609: '1#2#20', // auction currencies
    29501: '', // link items used whole
    31301: '1', // platforms with first-charge gifts
    31302: '99999', // open-day limits of the gifts (day)
    31303: `${NEVER};${NEVER}`, // conditions of the gifts (c;c)
    32102: '0#0#0&0#0#0&0#0#0', // first-charge models by career (e#e#e&e#e#e&e#e#e)
    33701: '1001#1021#1022#1013#1011#1016#2003#1023#1007', // smelting products (item#item&...)
    33702: '3', // preview flip (s)
    33902: `1#${NEVER}`, // auction categories (category#condition&...)
    34401: NEVER, // pick-up button by auto-fight
    34902: '100#200', // red-name thresholds (a#b)
    35401: '1001#1002&1001#1002', // siege preview: others, first (item#item&item#item)
    35602: '', // discount item (item#rate)
    35603: '', // discounted materials
    37701: '5&10&15', // first: members per extension (members&...)
    37901: '0', // automatic pet
    38601: '1800', // stay of the special boss (s)
    38602: '前往挑战#151', // ways to the special boss (label#deliver&label#deliver)
    38603: '距离结束还有{0}', // special boss text, {0} time left
    39505: '1#200', // price of attaching a soul
    39506: '1#100', // price of splitting a soul
    39510: '10000#10000#10000', // attack speed factor by career (1/10000)
    39515: '', // disguise, maps of class 86 (x&cloth#cloth&weapon#weapon&hat#hat)
    41699: '99999', // sieges after which the preview ends
    41713: '', // siege spoils, unmerged server
    41714: '', // siege spoils, merged server
    41718: NEVER, // insurance mark shown
    41721: '8', // boss tasks finished at once
    41731: '', // maps without upper-left buttons
    42738: '20#10#20#20', // dice cost, then after a miss (item#count#item#count)
    42739: '1#1000#100', // dice prize (item#base#each)
    42766: NEVER, // function preview shown
    42772: `0#0|${NEVER}`, // cross-server notice (day#day|condition)
    42785: '1#1000&1#2000&1#3000', // soul-stone hole prices (item#count&...)
    42786: `${NEVER}|0`, // announcements shown only then (condition|id#id)
    42801: '5000', // capture bar (ms)
    42855: '', // clothes that hide the head
    42862: '0#0', // luck target of hunts (activity#luck&...)
    42868: '1#1001&2#1002&3#1003', // direct-purchase steps (count#item&count#item&count#item)
    42870: '2#1&2#1&2#1&2#1', // chaos reroll prices (item#count&x4)
    42871: '2#1&2#2&2#3&2#4', // lock prices by locked lines (item#count&...)
    42881: NEVER, // class 5 equipment takes gems
    42889: '0#0#600000#600000', // siege city: target, refreshes (x#y#flag ms#boss ms)
    42893: '1#10000|1#5000', // cross siege preview: first, others (item#count&...|item#count&...)
    42901: '0#0', // rider model by sex
    42905: '3', // cart checkouts a day
    42910: '', // aura by privilege tier
    42918: '', // disguise, maps of class 88 (x&cloth#cloth&weapon#weapon&hat#hat)
    42924: '20#10&20#20', // dice prices (currency#price&currency#price)
    42945: '1001#1', // item shown on heaven road
    42955: `${ITEM.boundGold}#300`, // price shown in elixir window
    42959: String(MATERIAL.elixir), // elixirs limited by day
    42963: '1001#1&1&1001#1', // sponsorship exchange 1 (item#points&yuan&item#count)
    42964: '1001#1&1001#1', // sponsorship exchange 2 (item#points&item#count)
    42965: NEVER, // picks the exchange window
    42967: '3000', // least first donation, else 3000
    42976: '10', // attribute panel
    42979: '0#0#0#0#0', // experience of a destiny by continent
    42987: '0#1#0|1#1#1000', // price of locked beast-art slots (locks#item#count|...)
    42989: '', // beast-art preview
    42992: '1#武器&5#衣服', // infusion slot names (slot#name&...)
    42993: '注灵：{}', // infusion text, {} slot name
    42995: '0#0&0#0&0#0', // generals, flags, strongholds (m#m&m#m&m#m)
    42996: '', // passive skills
    43000: NEVER, // star-official tasks
    43003: '0#0#0', // gold pavilion halls (land#side#main&...)
    43011: gems.map(({ material }) => material.id).join('#'), // gem preview
    43014: NEVER, // cross-server red dot
    43018: NEVER, // ring and footprint red dot
    43019: '0#1440', // open hours of divine-might bosses (min#min)
    43021: '0', // ingots per hit
    43022: NEVER, // soul-ring equipment slots
    43034: '0#0#0#0', // demons of the invasion (monster#s#x#y&...)
    43041: NEVER, // ring suit button
    43042: NEVER, // wardrobe: footprints
    43045: NEVER, // fuling list
    43046: '0#0', // flights of the two buttons (n#n)
    43047: '0', // flights after which the buttons go
    43048: '0', // free flights
    43049: '24#1', // price of a flight, its ticket
    43052: '3', // tickets bought a day
    43053: '', // nine-heavens maps
    43054: '1', // tickets per purchase
    43055: '0#0', // nine-heavens entries (entry#map&...)
    43058: '0#0#0', // demon leader (monster#x#y)
    43065: '', // disguise, maps of class 90 (x&cloth#cloth&weapon#weapon&hat#hat)
    43088: '', // star-official tasks
    43090: NEVER, // star-official prompt
    43091: '0#0', // hours of the reminder (start#end|...&...)
    43092: '123140', // way to the star official
    43096: NEVER, // wardrobe: mounts
    43106: '', // quick-slot artifacts (kind#item|...)
    43113: '1#10000', // price of the first pet skill
    43115: '', // rewards of the forbidden land
    43117: '', // ladder gift window
    43118: NEVER, // artifact button in bag
    43146: '', // kinds of the quick slots (kind#slot&...)
    43148: '0', // ruyi draws allowed
    43150: '0#0|0#0|0#0', // ladder chests (x#box|x#box|x#box)
    43151: '0', // pass
    43158: NEVER, // ladder match
    43162: '0#10', // second: price of a fortune stick (x#price)
    43163: '签文平平，宜静不宜动', // text of lesser sticks
    43165: '0', // recharge per roulette draw (yuan)
    43166: '0', // most roulette draws
    43170: '60000', // wait before joining a camp again (ms)
    43174: '0', // idle hosting unlock
    43191: '20#100', // price of joining a camp earlier
    43194: NEVER, // camp chat channel
    43200: '0|0|0|0', // brick items by grade
    43201: '1#100|1#200|1#300|1#400', // brick rewards by grade (reward|reward|reward|reward)
    43202: '0|0|0|0', // spying items by grade
    43203: '1#100|1#200|1#300|1#400', // spying rewards by grade (reward|reward|reward|reward)
    43204: '20043&20044', // brick site: court, jianghu (n&n)
    43205: '20043&20044', // spying site: court, jianghu (n&n)
    43211: '', // disguise, maps of class 91 (x&cloth#cloth&weapon#weapon&hat#hat)
    43213: '', // prestige tasks
    43214: '20043#20044', // prestige site: court, jianghu (n#n)
    43215: '1#300', // price of a chaos inlay
    43216: '1#150', // price of a chaos split
    43225: NEVER, // footprint equipment slots
    43234: '0', // no imperial order kills left
    43235: '1#1000|20#10', // dice king throws (item#count|item#count)
    43236: '', // six dice kings
    43237: '123140', // dice king NPC
    43249: NEVER, // 5v5 match
    43252: '1#0', // die price by laps (step#increment)
    43253: '1#0', // golden die price by use (step#increment)
    43254: '1#100|1#200', // divine-power rewards (item#count&...|...)
    43273: '', // maps with the summon token
    43281: '1#300|1#100|1#200', // melee win, loss, draw (reward|reward|reward)
    43283: '6', // divine weapon infusion
    43287: NEVER, // wardrobe: riding fight
    43288: '0', // star boss drops a day
    43306: '0#0#0|0#0#0', // low and high guards (x#score#max|x#score#max)
    43316: '0#0|0#0|0#0', // towers (x#score|x#score|x#score)
    43319: '30', // league roster, most
    43320: '10', // league roster, least confirmed
    43321: '3', // roster changes
    43323: '1|2', // league ready days (day|day)
    43325: '1001#1', // league ticket
    43330: '1#1000', // league donation unit
    43332: '3|4', // days without matches (day|day)
    43343: '0', // pass sales paid to the prize (1/100 %)
    43346: '6#1000#1000#1', // warrior order purchase (item#amount#exp#times)
    43348: '1315#1', // league bet
    43353: '1', // donations: first day of month (day)
    43354: '7', // donations: last day (day)
    43355: '1200', // donations: minutes on the last day (min)
    43365: '1#青龙&2#白虎&3#朱雀&4#玄武', // league zones (zone#name&...)
    43367: '22', // unlimited purchase, day of month (day)
    43380: '0', // tower waves
    43381: NEVER, // mount equipment button
    43386: NEVER, // second warehouse
    43390: '桃园结义，共赴沙场|乱世争雄，谁主沉浮|兄弟，来战！', // share texts (text|text|text)
    43396: '0#0;0', // pass prices (activity#item;count|...)
    43402: NEVER, // privilege window once
    43406: '1#0', // assist counts (factor#max)
    43412: '0', // ingots per hit, with 43413
    43413: '', // products that raise it
    43415: NEVER, // wardrobe: famous generals
    43416: `13#8|25#${NEVER}`, // martial set slots (count#condition|...)
    43417: '', // state page line groups (c#c#c#c#c#c); empty: all
    43418: SETS.civil.positions.map(setPiece).join('#'), // civil set defaults
    43419: SETS.martial.positions.map(setPiece).join('#'), // martial set defaults
    43426: '4', // strengthening material link
    43427: '2', // boss task quality asked about
    43428: '10101', // skills for the first phone key
    43429: NEVER, // mount upgrades
    43431: '6', // glory crystal suit button
    43432: NEVER, // wardrobe: pets
    43434: NEVER, // artifact link of leader bosses
    43435: [...SETS.treasures.positions, ...SETS.rite.positions].map(setPiece).join('#'), // magic-treasure defaults
    43440: '0|0|0', // extreme challenge privilege (recharge|duplicate|activity)
    43444: NEVER, // wardrobe: suits
    43448: NEVER, // sixth attribute shows recycling
    43449: NEVER, // pet equipment list
    43450: NEVER, // assist line
    43453: NEVER, // exclusive artifacts told to server
    43456: '1001&1002#1001&1002', // abyss reward previews (item&item#item&item)
    43457: '1#1000&1#1000', // abyss entry prices (item#count&item#count)
    43459: '0#5#1#1#10#5#5#5#10', // chat cool-down by channel, 0 is 10 (s)
    43462: '', // reroll slots (slot#kind&...)
    43463: '', // chaos slots (slot#condition&...)
    43468: `${NEVER}#${NEVER}`, // abyss entries (c#c)
    43469: '', // rewards of a battlefield page
    43470: '123140', // way of a battlefield page
    43476: NEVER, // resonance, empty always
    43477: NEVER, // sixth ranking tab
    43484: '', // attributes shown only then (attribute#condition&...)
    43486: '5', // target list button
    43487: '', // trial maps
    43488: NEVER, // hunt skip toggle
    43490: NEVER, // wardrobe: auras
    43514: NEVER, // wardrobe: transformations
    43519: '0', // sacrifice ends, after midnight (min)
};

export const global = table(
    'global',
    Object.fromEntries(
        [...Object.entries({ ...VALUES, ...bossSettings, ...challengeSettings }), ...ofFeatures('global')].map(
            ([id, value]) => [id, { value }],
        ),
    ),
);
