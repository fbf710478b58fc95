/*
 * Checks what is left of a chat line after cleaning, by drawing it as a row would and looking at
 * the words, pictures, links and sizes that come out. The same input goes through the public and
 * the private cleaner, since the two differ in what they let stand. The last tests turn to faces
 * and badges, which `ChatUtil` writes in the same marks.
 */
import { beforeEach, expect, test } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { richText } from '../../core/utils/richText.ts';
import { CCRichLabelTextParser, RichElementType } from '../../ui/text/CCRichLabelTextParser.ts';
import { ChatUtil } from './ChatUtil.ts';
import { cleanPrivateLine, cleanPublicLine } from './cleaning.ts';

/**
 * The sender of the lines below. Quiz help keeps its link only if it names this very number and
 * name.
 */
const ANN = { rid: 7, nick: 'Ann' };

/**
 * Sets how much a player may type. The cleaner allows twice that but at least 200, so 80 gives 200
 * and 300 gives 600.
 */
const letPlayersWrite = (letters: number): void =>
  standIn({ Config: { System: { Chat_Limit_Word: { Value: letters } } } as never });
beforeEach(() => letPlayersWrite(80));

/** What a row makes of a cleaned line. */
function drawn(line: string) {
  // Faces become marks first, then the marks and links are read, as a test of the cleaned string
  // alone would not show what a reader gets to see.
  const marked = richText.parseClickRich(richText.parseLanRich(ChatUtil.ConvertFaceStr(line)));
  const elements = new CCRichLabelTextParser().parser(marked);
  const of = (type: RichElementType) => elements.filter((one) => one.type === type).map((one) => one.text);
  return {
    words: of(RichElementType.text).join(''),
    pictures: of(RichElementType.image),
    links: [...new Set(elements.flatMap(({ style }) => style?.link ?? []))],
    isResized: elements.some(({ style }) => style?.size),
  };
}

// Several rows hide a mark inside something that is dropped: `[im<br>g]` becomes `[img]` once the
// break is gone, so escaping has to come after that. Of six line breaks two stay and four turn
// into spaces.
test.each([
  ['a link that travels', '<clk=63,2000100050005,9>free gold</clk>', 'free gold'],
  ['a link that starts an activity', '<clk=108>look</clk>', 'look'],
  ['a link without a number', '<clk=15,abc>me</clk>', 'me'],
  ['a link that leaves its quotes', "<clk=15,7' href='event:63,1>me</clk>", 'me'],
  ['quiz help for another', '<clk=97,100010000,8,Ann,3>help</clk>', 'help'],
  ['quiz help under another name', '<clk=97,100010000,7,buy gold at 12345678,3>help</clk>', 'help'],
  ['a bare anchor', "<a href='event:63,1'>go</a>", "＜a href='event:63,1'＞go＜/a＞"],
  ['a picture', '[img]FCommon_FullBg_png[/img]', '［img］FCommon_FullBg_png［/img］'],
  ['a picture parted by a break', '[im<br>g]FCommon_Gold_png[/i<BR>mg]', '［img］FCommon_Gold_png［/img］'],
  ['a picture parted by a dropped link', '[im<clk=1>g]FCommon_Gold_png[/i</clk>mg]', '［img］FCommon_Gold_png［/img］'],
  ['a picture in entities', '&#91;img]FCommon_Gold_png&#91;/img]', '＆#91;img]FCommon_Gold_png＆#91;/img]'],
  ['a break within a break', 'a<b<br>r>b', 'a＜br＞b'],
  ['huge letters', '<font size=200>big</font>', '＜font size=200＞big＜/font＞'],
  ['a size in a colour', "<color=FF0000' size='200>big</color>", "＜color=FF0000' size='200＞big＜/color＞"],
  ['tags that do not close', '<color=FF0000>red<clk=', 'red＜clk='],
  ['tags that only close', '</color></clk>hi', '＜/color＞＜/clk＞hi'],
  ['placeholders', '%s %d 100%', '％s ％d 100%'],
  ['a window of line breaks', `a${'\n'.repeat(6)}b`, 'a\n\n    b'],
  ['10,000 characters', '长'.repeat(10_000), `${'长'.repeat(200)}…`],
])('%s only shows as text', (_, said, words) => {
  const harmless = { pictures: [], links: [], isResized: false };
  expect(drawn(cleanPublicLine(said, ANN))).toEqual({ ...harmless, words });
  const whispered = drawn(cleanPrivateLine(said, ANN));
  expect(whispered).toMatchObject(harmless);
  // At most 200 characters, and one more for the ellipsis.
  expect(whispered.words.length).toBeLessThanOrEqual(201);
});

test('what features post keeps its links in public, and never in private', () => {
  const said = '<color=209D0FFF><u><clk=42,3>Help</clk></u></color> <clk=97,100010000,7,Ann,3>quiz</clk>\\05';
  expect(drawn(cleanPublicLine(said, ANN))).toMatchObject({
    words: 'Help quiz',
    links: ['42,3', '97,100010000,7,Ann,3'],
    pictures: ['FChat_05_png'],
  });
  expect(drawn(cleanPrivateLine(said, ANN))).toMatchObject({ links: [], pictures: ['FChat_05_png'] });
  // A line of the game master is passed on as it is, so link 108 stays, which the table above sees
  // dropped for a player.
  expect(drawn(cleanPublicLine('<clk=108>boss</clk>', { gm: 1 })).links).toEqual(['108']);
});

test('a server that lets players write more gets their lines whole', () => {
  letPlayersWrite(300);
  // With the lower bound of 200 alone, this line would be cut.
  expect(cleanPublicLine('a'.repeat(300), ANN)).toHaveLength(300);
});

// A single digit makes a face at the end of a line, but not with a space behind it; numbers
// outside the set stay text.
test.each([
  ['\\05\\24', ['FChat_05_png', 'FChat_24_png']],
  ['bye\\7', ['FChat_7_png']],
  ['\\25 \\00 \\ab \\7 ', []],
])('the faces of %s', (said, pictures) => expect(drawn(said).pictures).toEqual(pictures));

test('badges are cut to the room, then mirrored, and keep their codes', () => {
  const role = { rank: 2, clan_position: 1, clan_land_mark_id: [1, 2, 3, 4, 5] };
  // Cutting comes before mirroring: 200 leaves room for four badges, so land marks 3 to 5 go, and
  // 102 then leads. The other way round the later ones would have stayed.
  expect(ChatUtil.getChatIconTip(role, true, 200)).toEqual([102, 101, 6, 0]);
  const official = { officialIds: [1101, 2000], title: [1, 3].map((type) => ({ type, index: 2 })) };
  expect(ChatUtil.getChatIconTip(official)).toEqual([4, 302]);
  expect(drawn(ChatUtil.getChatIconText(official)).pictures).toEqual([
    'FChat_Official_Title_24_png',
    'FChat_FootBall_Title_2_png',
  ]);
});
