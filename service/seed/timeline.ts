/*
 * Builds the posts, comments and likes that the timeline starts with. seedTimeline first turns the
 * texts of the topics into posts, then adds posts that share other content, and finally derives
 * likes and comments from the finished list. Ids and default authors depend on a post's position
 * in that list, so inserting an add call shifts the ones after it. Times count back from the
 * current moment. The function also changes its input, because it marks one of the given songs as
 * deleted.
 */
import type { Fields, Id } from '@/core/util/read';

import { dateText, dateTimeText, inDays, inHours, now } from './dates';
import { seedId } from './ids';
import { mediaFile } from './media';
import type { Member } from './member';
import type { Journey, Schedule } from './portfolio';
import { COMMENTS, POSTS, REPLIES } from './timelineTexts';

export interface Post {
  id_timeline: Id;
  id_journey: Id;
  id_user: Id;
  description: string;
  photos: string[];
  created_at: string;
  /** "community", or "circle" if only followers can see the post. */
  role: string;
  topics: Id[];
  /** The ids of the content that this post shares, for example `{ id_ads: '2801', id_episode: 280101 }`. */
  share?: Fields;
  isTrending: boolean;
  /**
   * Empty as long as the post exists, otherwise the time of deletion.
   */
  deleted_at: string;
}

export interface Comment {
  id_comment: Id;
  /**
   * Names the kind of id in id_related_to, so that posts and listings can share one list of
   * comments. Compare both fields when filtering, as serializeListing does.
   */
  related_to: 'id_timeline' | 'id_ads';
  id_related_to: Id;
  /** The id of the comment to which this is a reply. Empty for a top-level comment. */
  id_parent: Id;
  id_user: Id;
  comment: string;
  created_at: string;
}

/**
 * The given fields are spread last and replace the defaults. This also holds for a field that is
 * explicitly undefined, so leave a field out to get its default.
 */
export const createPost = (
  fields: Partial<Post> & Pick<Post, 'id_timeline' | 'id_journey' | 'id_user' | 'description'>,
): Post => ({
  photos: [],
  created_at: now(),
  role: 'community',
  topics: [],
  isTrending: false,
  deleted_at: '',
  ...fields,
});

const topicRows: [Id, string, string][] = [
  ['10', 'Obrolan', 'Cerita sehari-hari seputar musik'],
  ['12', 'Trending', 'Yang sedang ramai dibicarakan'],
  ['13', 'News', 'Artikel dan berita musik'],
  ['2', 'Kolaborasi', 'Cari teman untuk berkarya bersama'],
  ['8', 'Karya Baru', 'Kenalkan rilisan terbarumu'],
  ['6', 'Menulis Lagu', 'Lirik, chord dan cerita di baliknya'],
  ['4', 'Gigs & Event', 'Panggung, konser dan acara'],
  ['5', 'Alat & Studio', 'Gitar, mikrofon dan ruang rekaman'],
  ['3', 'Artist Spotlight', 'Musisi yang perlu kamu dengar'],
  ['9', 'Tanya Jawab', 'Tanyakan apa saja ke komunitas'],
  ['7', 'Belajar Musik', 'Latihan, teori dan guru'],
  ['11', 'Tantangan', 'Tantangan kreatif setiap minggu'],
  ['15', 'Startup Musik', 'Membangun produk di dunia musik'],
];
/**
 * The icon depends on the position of the row and not on its id, so reordering topicRows changes
 * the icons as well as the order of the topics. Topic 11 uses a challenge picture instead.
 */
export const TOPICS = topicRows.map(([id_topic, topic_name, description], index) => ({
  id_topic,
  topic_name,
  description,
  image: id_topic === '11' ? mediaFile('challenges', 0) : mediaFile('icons/topics', index, topic_name),
}));

const shareOf = (id_ads: Id): Fields => ({ type_post: 'share', id_ads });

interface Content {
  authors: readonly Member[];
  journeys: Journey[];
  schedules: readonly Schedule[];
}

/** Returns a post for each kind of content that can be shared, and two posts whose shared content was deleted. */
function sharingPosts({ journeys, schedules }: Content): [text: string, share: Fields][] {
  // Finds the first item of a type that isn't deleted. If isInApp is given, the item must also
  // match it: true needs in_app_player to be 1, and false accepts any other value. Without a
  // match, id_journey is undefined.
  const journey = (type: string, isInApp?: boolean): Fields => ({
    type_post: 'share',
    id_journey: journeys.find(
      (one) =>
        one.type === type &&
        !one.deleted_at &&
        (isInApp === undefined || (Number(one.additional_data.in_app_player) === 1) === isInApp),
    )?.id_journey,
  });
  const album = shareOf(seedId('podcasts', 0));
  // The position of a row sets the age of its post in seedTimeline: the first is 2.5 hours old,
  // the second 8.5 and the third 14.5. The last row needs a deleted journey to exist already.
  return [
    ['Ada yang mau ikut proyek ini?', shareOf(seedId('collaborations', 0))],
    ['Audisinya terbuka untuk semua kota!', shareOf(seedId('auditions', 0))],
    ['Sampai jumpa di sana.', shareOf(seedId('events', 0))],
    ['Band favorit saya bulan ini.', shareOf(seedId('artistPages', 0))],
    ['Artikel yang wajib dibaca.', shareOf(seedId('news', 0))],
    ['Podcast untuk perjalanan pulang.', album],
    ['Episode ini mengena sekali.', { ...album, id_episode: 280101 }],
    ['Belajar lima menit, manfaatnya lama.', shareOf(seedId('videos', 0))],
    ['Saya sudah daftar, kalian?', shareOf(seedId('sessions', 0))],
    ['Pembicara yang selalu jujur.', shareOf(seedId('speakers', 0))],
    ['Dengarkan sampai habis, ya.', journey('song', true)],
    ['Lagu ini menemani tur kami.', journey('song', false)],
    ['Videonya sederhana, lagunya tidak.', journey('video')],
    ['Gambar baru untuk lagu lama.', journey('visual_art')],
    ['Perjalanan yang panjang bersama band ini.', journey('music_journey')],
    ['Panggung yang tidak terlupakan.', journey('performance_journey')],
    ['Kenalkan, musisi hebat dari Yogyakarta.', { type_post: 'share', id_user: '813' }],
    [
      'Catat tanggalnya!',
      { type_post: 'share', id_schedule: schedules.find((one) => one.event_date > dateText(inDays(1)))?.id_schedule },
    ],
    ['Sayang sekali acaranya batal.', shareOf(seedId('removedListings', 0))],
    ['Lagu ini pernah ada di sini.', { type_post: 'share', id_journey: journeys.find((one) => one.deleted_at)?.id_journey }],
  ];
}

/**
 * Special texts for some posts, for example a very long text or one with a link. The text with the key "10/3" is used
 * instead of `POSTS['10'][3]`. Here, 10 is the id of a topic.
 */
const SPECIAL_TEXTS: Record<string, string> = {
  '10/3':
    'Catatan panjang dari tur.\n\nHari pertama kami berangkat jam empat pagi, dan mobil sudah penuh sebelum drum masuk. Hari kedua hujan turun tepat saat soundcheck, jadi kami main akustik di teras bersama tiga puluh orang yang tidak mau pulang. Hari ketiga kami tersesat, bertemu penjual bakso yang ternyata mantan pemain keroncong, dan mendapat pelajaran harmoni gratis.\n\nHari keempat sampai ketujuh? Tunggu lagunya.\n\nTerima kasih untuk semua yang membukakan pintu, meminjamkan ampli, dan memberi tumpangan tidur.',
  '10/5': 'Artikelnya bagus, baca deh: https://majalahnada.example.com/studio-ramah-kantong',
  '10/7': 'Rekaman latihan kami sudah bisa ditonton: https://www.youtube.com/watch?v=Vlm0Live_01',
  '10/9': 'Di pratinjau terlihat <b>tebal</b>, di sini terlihat apa adanya. 1 < 2 & 3 > 2.',
};

export function seedTimeline(content: Content): { posts: Post[]; comments: Comment[]; likes: Map<string, Set<Id>> } {
  const { authors, journeys } = content;
  // Any index of zero or more works, because it wraps around the list. With an empty list the
  // remainder is NaN, nothing is found, and the result is "812".
  const author = (index: number): Id => authors[index % authors.length]?.id_user ?? '812';
  const posts: Post[] = [];

  // Appends a post that is the given number of hours old and returns it, so that later posts can
  // refer to it. The number of posts so far determines both ids and the author: post 0 takes
  // author 3, post 1 takes author 10. Since the given fields come last, a caller can replace any
  // of these, as the post for followers does with id_user.
  const add = (fields: Partial<Post> & Pick<Post, 'description' | 'topics'>, hours: number): Post => {
    const number = posts.length;
    const post = createPost({
      id_timeline: seedId('posts', number),
      id_journey: seedId('postWorks', number),
      id_user: author(number * 7 + 3),
      created_at: dateTimeText(inHours(-hours)),
      ...fields,
    });
    posts.push(post);
    return post;
  };

  for (const [topic, texts] of Object.entries(POSTS)) {
    texts.forEach((text, index) => {
      const special = SPECIAL_TEXTS[`${topic}/${index}`];
      // Every fourth text gets photos, starting with the second. Index 1 gives 2 photos, index 5
      // gives 1 and index 9 gives 5. Posts with a special text get none, whatever this number is.
      const photos = index % 4 === 1 ? 1 + (index % 5) : 0;
      // Within a topic, posts are 5.3 hours apart, and a tenth of the topic id keeps topics from
      // sharing the same times. For topic 10, index 3 is 0.4 + 15.9 + 1 = 17.3 hours old. Indexes
      // 2, 7, 12 and so on also belong to topic 9, except in topics 10 and 2.
      add(
        {
          description: special ?? text,
          topics: index % 5 === 2 && topic !== '10' && topic !== '2' ? [topic, '9'] : [topic],
          photos: Array.from({ length: special ? 0 : photos }, (_, photo) =>
            mediaFile(photo % 2 ? 'artworks' : 'news', index + photo),
          ),
          isTrending: topic === '10' && index % 5 === 1,
        },
        0.4 + index * 5.3 + Number(topic) / 10,
      );
    });
  }

  // The last song becomes the deleted one. This must happen before sharingPosts runs, which looks
  // for a deleted journey for its last row and skips deleted ones in the others. The mark is set
  // on the caller's own object, so the song is also deleted in the list that was passed in.
  const deletedSong = journeys.filter((journey) => journey.type === 'song').at(-1);
  if (deletedSong) deletedSong.deleted_at = dateTimeText(inHours(-30));
  // These posts share other content, for example a song. Their times are spread between the times of the other posts, so
  // that each page of the topic contains only a few of these posts.
  sharingPosts(content).forEach(([description, share], index) => add({ description, share, topics: ['10'] }, 2.5 + index * 6));
  // The first post with photos comes from the topic texts, as the sharing posts have none. If no
  // post has photos, the share below has an undefined id.
  const original = posts.find((post) => post.photos.length > 0);
  add({ description: 'Setuju dengan ini!', topics: ['10'], share: { type_post: 'share', id_journey: original?.id_journey } }, 4);
  // Written 50 hours ago and deleted one hour ago. It stays in the list with its ids, because the
  // next post shares it.
  const removed = add({ description: 'Post ini sudah dihapus.', topics: ['10'], deleted_at: dateTimeText(inHours(-1)) }, 50);
  add(
    {
      description: 'Tadinya ada post bagus di bawah ini.',
      topics: ['10'],
      share: { type_post: 'share', id_journey: removed.id_journey },
    },
    9,
  );
  add({ id_user: '813', role: 'circle', description: 'Bocoran untuk kalian dulu: lagu baru bulan depan.', topics: ['8'] }, 1);

  const likes = new Map<string, Set<Id>>();
  const comments: Comment[] = [];
  posts.forEach((post, index) => {
    // The number of fans varies from 0 to 22: post 0 has none, post 1 has 7 and post 4 has 28 % 23
    // = 5. Author indexes wrap around, so a member can occur twice, and the Set then counts that
    // member once.
    const fans = Array.from({ length: (index * 7) % 23 }, (_, fan) => author(index + fan * 3));
    // The key joins the kind and the id, which is the form that likesOf looks up. Member 812 is
    // left out, so no seeded post starts as liked by that member.
    likes.set(`id_timeline:${post.id_timeline}`, new Set(fans.filter((id) => id !== '812')));
    // The first post has more comments than fit on one page.
    const count = index === 0 ? 24 : (index * 5) % 6;
    // Other posts have 0 to 5 top-level comments, for example 15 % 6 = 3 for post 3. Replies are
    // added on top of this count.
    for (let number = 0; number < count; number += 1) {
      // The age of the comment in hours. It is slightly less than the age of the post, and each
      // further comment is 0.02 hours (72 seconds) newer, so comments follow the post in order.
      // The lower limit of 0.05 keeps them at least three minutes in the past.
      const at = Math.max(0.05, (Date.now() - new Date(post.created_at).getTime()) / 3600000 - number * 0.02 - 0.01);
      const comment: Comment = {
        id_comment: seedId('comments', comments.length),
        related_to: 'id_timeline',
        id_related_to: post.id_timeline,
        id_parent: '',
        id_user: author(index * 3 + number * 5 + 1),
        comment:
          number === 1
            ? `<mention id=12>Budi</mention> ${COMMENTS[number]}`
            : (COMMENTS[(index + number) % COMMENTS.length] ?? ''),
        created_at: dateTimeText(inHours(-at)),
      };
      // The comment must be in the list before its reply is built, because the reply takes its id
      // from the new length. Otherwise both would get the same id.
      comments.push(comment);
      // Only comments 0, 3, 6 and so on get a reply from the author of the post. The 24 comments
      // of the first post therefore lead to 8 replies, 32 entries in total. A reply copies the
      // time of its parent.
      if (number % 3) continue;
      comments.push({
        ...comment,
        id_comment: seedId('comments', comments.length),
        id_parent: comment.id_comment,
        id_user: post.id_user,
        comment: REPLIES[(index + number) % REPLIES.length] ?? '',
      });
    }
  });
  return { posts, comments, likes };
}
