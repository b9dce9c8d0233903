/*
 * Holds the people and posts that fill the feed of a new world, as plain data. The keys of
 * `people` become the type of authors and commenters, so a misspelt person fails to compile, and
 * the names of pictures follow the fields of Landscape. Numbers get no such check: the id of an
 * institution or product has to match the stock by hand. Posts carry no time, so their place in
 * the array is what tells newer from older.
 */
import type { Landscape } from './drawLandscape';

/** The people of the community. Nobody can sign in as one of them. */
export const people = {
  aoi: {
    name: '佐藤あおい',
    introduce: '東京在住。ひざの治療と山歩きの記録です。',
    icon: 'flower',
    hue: 335,
  },
  marc: {
    name: 'Marc Favre',
    introduce: 'Retired teacher in Lausanne. I walk, and I write down what the doctors say.',
    icon: 'hiking',
    hue: 205,
  },
  jiwoo: {
    name: '김지우',
    introduce: '서울에서 일하는 간호사. 잠과 식사에 관심이 많습니다.',
    icon: 'cat',
    hue: 28,
  },
  lin: { name: '林悦', introduce: '每年带父母做一次体检，顺便旅行。', icon: 'tea', hue: 140 },
  nora: { name: 'Nora Lindqvist', introduce: 'Runner, slowly coming back.', icon: 'run', hue: 265 },
};

/**
 * Follows the keys of `people`: a new entry there can write posts and comments at once, and
 * removing one makes its posts fail to compile.
 */
type Person = keyof typeof people;
/**
 * A light, one space and a shape, as in 'dawn wide'. The type pairs any light with any shape,
 * while 'video' stands alone and takes neither.
 */
type Picture = `${Landscape['light']} ${Landscape['shape']}` | 'video';

/**
 * A number means one thing in `by` and another in `shows`: the post by 3 that shows 5 comes from
 * institution 3 and presents product 5. The compiler does not check that the product belongs to
 * the institution. The four posts that present a product keep to it: 1 with 1, 3 with 5, 2 with 4
 * and 1 with 2.
 */
interface FirstPost {
  /** A person, or the id of an institution. */
  by: Person | number;
  title: string;
  /**
   * Two line breaks in a row part the paragraphs, as in the first post; the others are a single
   * paragraph.
   */
  content: string;
  /** The pictures, or the id of the product that the post presents. */
  shows: Picture[] | number;
  /**
   * Pairs of commenter and words, in reading order: under the post about booking, Nora's answer
   * follows Lin's question. An institution cannot comment here, as its number is no Person.
   */
  comments: [Person, string][];
}

/**
 * Lets an entry be written without field names. Arguments after `shows` are gathered into
 * `comments`, so a post without any gets an empty array, not undefined. Title and content are both
 * strings and stand side by side, so swapping them would still compile.
 */
const post = (
  by: FirstPost['by'],
  title: string,
  content: string,
  shows: FirstPost['shows'],
  ...comments: FirstPost['comments']
): FirstPost => ({ by, title, content, shows, comments });

/** What a new world's feed holds, the newest first: more than one page. */
export const firstPosts: FirstPost[] = [
  post(
    'marc',
    'Six months after my knee therapy',
    'Yesterday I walked around the lake for the first time in three years: eleven kilometres, with two rests.\n\nThe first weeks were dull and I doubted it all. What helped most were the exercises, every morning before breakfast.',
    ['dawn wide', 'noon tall', 'dusk square'],
    ['nora', 'This gives me hope. How long until you could take the stairs?'],
    ['aoi', '私も同じ治療を受けました。おめでとうございます！'],
    ['jiwoo', 'The exercises really are half of it.'],
  ),
  post(
    'aoi',
    '初めての人間ドック、半日の流れ',
    '朝8時に受付、昼前にはすべて終わりました。MRIは思ったより静かで、結果は先生が30分かけて説明してくれました。',
    ['spring tall'],
    ['lin', '参考になります。予約はいつ頃しましたか？'],
  ),
  post(
    1,
    'Full-body MRI: places free in spring',
    'Imaging and blood tests in one morning, with an interpreter on request.',
    1,
  ),
  post(
    'nora',
    'A heron outside the waiting room',
    'It stood there for the whole of my infusion. I have rarely been so calm in a clinic.',
    ['video'],
    ['marc', 'The best kind of waiting room.'],
  ),
  post(
    'jiwoo',
    '교대 근무자의 수면 습관 세 가지',
    '암막 커튼, 같은 시간의 식사, 그리고 퇴근길 선글라스. 석 달째 지키고 있습니다.',
    ['night square'],
    ['aoi', 'サングラス、試してみます。'],
  ),
  post(
    'lin',
    '带父母去京都体检的五天',
    '第一天体检，后面四天看红叶。诊所有中文翻译，报告十天后寄到了家里。',
    ['autumn wide', 'autumn tall'],
    ['jiwoo', '부모님과 함께라니 좋네요.'],
  ),
  post(
    2,
    'What to bring to your first visit',
    'Earlier reports, a list of your medicines, and your questions on paper. Please come fasting if blood is to be taken.',
    ['noon panorama'],
  ),
  post(3, 'PRP肌再生治療のご案内', 'ご自身の血液を使う治療です。所要時間は約90分です。', 5),
  post(
    'nora',
    'First five kilometres since the injury',
    'Slow, flat and without pain. My physiotherapist allows one more each fortnight.',
    ['dusk wide'],
    ['marc', 'Well done!'],
  ),
  post(
    'aoi',
    '高尾山でリハビリ登山',
    '登りは自分の足で、下りはケーブルカーで。無理をしないのが続けるコツです。',
    ['noon square', 'spring wide'],
  ),
  post(
    'marc',
    'Questions I wish I had asked earlier',
    'What happens if I do nothing? How will we know that it works? Whom do I call at the weekend?',
    ['night wide'],
  ),
  post('lin', '体检报告怎么看', '先看医生的总结，再和去年的数值比较。有不明白的地方，复诊时一定要问。', [
    'spring square',
  ]),
  post(
    1,
    '年末年始の診療について',
    '12月29日から1月3日まで休診いたします。ご予約の変更はアプリから承ります。',
    ['dawn tall'],
  ),
  post('jiwoo', '점심시간 20분 산책', '병원 뒤 호수를 한 바퀴 돌면 오후가 훨씬 가볍습니다.', ['noon wide']),
  post(
    2,
    'Genetic health profile',
    'One saliva sample, and an hour with a counsellor about what the result does and does not mean.',
    4,
  ),
  post(
    'nora',
    'How I booked with a service NFT',
    'I chose the NFT, then a day and a time. At the desk they only asked for the code from my order list.',
    ['dawn square'],
    ['lin', 'Can the day still be changed?'],
    ['nora', 'I cancelled once and booked again.'],
  ),
  post('aoi', '検査前日の夕食メモ', '20時までにおかゆと白身魚。お水は飲んでも大丈夫とのことでした。', [
    'dusk tall',
  ]),
  post('marc', 'The lake in November', 'No news about my health today, which is the best news.', [
    'autumn panorama',
  ]),
  post('lin', '妈妈的晨练打卡第一百天', '从每天十分钟开始，现在能走四十分钟了。', ['dawn wide']),
  post(4, '하늘메디컬 서울을 소개합니다', '곧 Lumacor에서 검진 상품을 선보입니다. 많은 관심 부탁드립니다.', [
    'spring wide',
  ]),
  post(
    'jiwoo',
    '건강검진 전날 체크리스트',
    '금식 시간, 복용 중인 약, 지난해 결과지. 이 세 가지만 챙기세요.',
    ['dusk square'],
  ),
  post('nora', 'Rest days count too', 'It took me forty years and one torn tendon to learn this.', [
    'night tall',
  ]),
  post('aoi', '温泉とひざの話', '治療後の入浴は先生に確認してから。私は2週間待ちました。', ['autumn square']),
  post(3, '庭の紅葉が見頃です', '点滴室の窓からご覧いただけます。お早めにお越しください。', ['autumn tall']),
  post(
    'marc',
    'By train to the clinic',
    'Twenty minutes along the shore, and the stop is right at the door.',
    ['noon wide'],
  ),
  post('lin', '第一次用 LMR 付款', '钱包里要留一点 BNB 作矿工费，其余按提示操作就可以。', ['dusk panorama']),
  post('jiwoo', '물을 더 마시는 방법', '눈에 보이는 곳에 물병을 두는 것이 전부였습니다.', ['dawn tall']),
  post(
    1,
    'Stem cell knee therapy',
    'Whether it suits your knee is decided after imaging and a first consultation.',
    2,
  ),
  post('nora', 'Swimming while I could not run', 'Cold, quiet and kind to the knee.', ['noon tall']),
  post('aoi', '夜の散歩を始めました', '夕食後に15分だけ。よく眠れるようになった気がします。', ['night wide']),
  post(
    'marc',
    'A notebook for every appointment',
    'One page each time: the date, the figures, and what I was told to do.',
    ['spring tall'],
  ),
  post('lin', '湖边的早晨', '复查结束，一切正常。', ['dawn panorama']),
  post('jiwoo', '첫 글입니다', '건강 이야기를 천천히 나누고 싶습니다.', ['spring square']),
  post(
    2,
    'Welcome to the community',
    'We read along, and gladly answer general questions. For advice about your own health, please book a visit.',
    ['dusk wide'],
  ),
];
