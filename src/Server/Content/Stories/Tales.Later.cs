/*
 * Supplies the tales for the quests of chapters three to five and for one secret place, as
 * properties that OfChapters joins behind Sea and Woods. TaleContent.Fill walks the joined list
 * and turns each Tale into rows: Quest and After decide the story's code and the fight it is tied
 * to, and Script goes on to ScriptReader.AddScenes. The plot runs across the arrays, so a text can
 * rest on a line of an earlier chapter. The properties build their arrays anew on each read, so
 * they hold no state and don't depend on the order in which static fields are initialised.
 */
namespace Tarvo.Server.Content;

// The stories from the third chapter on.
static partial class Tales
{
    /// <summary>
    /// Only the first tale has After false, so Fill gives it the BeforeBattle condition and the
    /// other two AfterBattle; their codes also end in _after. Each script is a raw string: the
    /// compiler cuts the indentation of the closing quotes from every line, so the reader gets the
    /// lines flush left, and a text line indented less than those quotes doesn't compile. The note
    /// 「もう少しだけ」 in the last tale has to keep its wording, because the tales of 1-10, 2-10 and 4-10
    /// show the same note and 5-5 names its writer.
    /// </summary>
    static Tale[] Valley =>
        [
            new(
                "はにかむ蜜番",
                Chapters.QuestCode(3, 1),
                false,
                """
                valley bgm_story
                [far]
                ハニカ(Shy)：……だれ。槍、出す前に、言って。
                ハルノ：星をさがしてるの。この谷に落ちたって、ぷくりが。
                [voice chirp, act Other]
                ぷくり：ぷくっ、ぷくっ。
                ハニカ(Disappointe)：……落ちた。でも、もう光らない。大番頭が、蝋で固めたから。
                [enter Left, sound swing, shake 400]
                ミモザ(Angry)：星を固めた！？　売りものにもならないじゃない！
                ハニカ：……売らないんだって。なくさないように、だって。
                """
            ),
            new(
                "おつりのない関所",
                Chapters.QuestCode(3, 5),
                true,
                """
                valley tollgate bgm_story
                キンカ：この関所、帳簿がへんね。受け取るだけで、一枚も使ってない。
                ハルノ(Question)：ためてるの？　なんのために？
                キンカ：さあ。でも、使わない宝ものって、落としものと同じよ。
                [filter Sepia 1000]
                ハニカ(Disappointe)：……昔は、ちがった。谷じゅうの灯りを、あの人がともしてた。
                """
            ),
            new(
                "とける、ということ",
                Chapters.QuestCode(3, 10),
                true,
                """
                valley night candles stars bgm_dusk
                [uncover 0, shout, near, flash Red 500, shake 800, sound rumble]
                蝋の大番頭ロウザン：とかすな！
                [tint Red 400]
                蝋の大番頭ロウザン(Angry)：とけたら、なくなる！　灯りは、いつも、なくなるのだ！
                [untint Red 1200, music stop]
                ハニカ：……なくなるよ。ろうそくだもの。でも、照らしたことは、なくならない。
                蝋の大番頭ロウザン(Disappointe)：…………。
                [filter Sepia 800]
                ハニカ(Shy)：わたしが、最初に槍をもらった夜。あなたの灯りで、帰った。……覚えてる。
                [unfilter Sepia 600, effect white_finale:0:120 rainbow, music bgm_story]
                ――固まっていた星が、ひとつ、またひとつ、とけて光りだしました。
                [flash White 1200]
                蝋の大番頭ロウザン(Shy)：……まぶしい。こんなに、明るかったか。
                ハニカ(Question)：……とけた蝋の中に、紙。「もう少しだけ」。……この人の字じゃ、ない。
                [jump]
                ハルノ(Happy)：さあ、貼ろう！　谷じゅう、ぜんぶ！
                """
            ),
        ];

    /// <summary>
    /// Details here depend on each other and on later tales. ハクア has overslept three days in 4-1,
    /// hence the first morning in four days in 4-10. The sticker that ハルノ leaves with ガブン in 4-5 is
    /// the one she gives the king in 5-10, so neither scene can lose it alone. Ten tales stand
    /// before these in OfChapters, which makes them the eleventh to the thirteenth. As tables.Next
    /// numbers rows by their order, a tale inserted further up raises the Id of each later one by
    /// one, while the codes, made from the quests, stay the same.
    /// </summary>
    static Tale[] Snow =>
        [
            new(
                "朝の来ない朝",
                Chapters.QuestCode(4, 1),
                false,
                """
                snow snowlight snowfall bgm_story
                ナギ(Question)：おかしい。もう昼なのに、朝が来ていない。
                ハクア：ふあ……。ごめんなさい。わたし、朝つげ係。三日、寝すごしました。
                [shout, filter Focus 0, shake 400, sound critical]
                ハルノ(Panic)：三日も！？
                [unfilter Focus 0]
                ハクア：だって、この雪原、とても静かで……あたたかい寝息が、聞こえて……。
                コナユ：雪の下に、星をだいて眠っている子がいるの。起こすなら、上手にね。
                """
            ),
            new(
                "鍵をのんだ金庫",
                Chapters.QuestCode(4, 5),
                true,
                """
                snow snowlight keys bgm_story
                [uncover 200, shake 700, sound lock]
                まるのみ金庫ガブン(Panic)：あが、あがが。あごが、はずれた！
                [struck yellow, sound hit]
                まるのみ金庫ガブン(Panic)：あがっ！　……あ、はまった。
                トンカ：どれ、見せてみな。……あんた、中が空っぽだ。鍵ばかり集めて、入れるものがないんだな。
                まるのみ金庫ガブン(Disappointe)：……だれも、大事なものを、あずけてくれなかったから。
                ハルノ：じゃあ、これ。わたしの、いちばん最初のシール。あずかってくれる？
                [struck seal, sound stick]
                まるのみ金庫ガブン(Happy)：……！　ま、まかせろ！　だれにも、わたさない！
                """
            ),
            new(
                "おはよう、なだれ竜",
                Chapters.QuestCode(4, 10),
                true,
                """
                snow snowlight peaks snowfall stars bgm_story
                なだれ竜ドドウ(Shy)：さむかったんだ。星は、あったかいから。だいて寝てた。
                コナユ：そう。つめたい山に、ひとりでいたのね。
                アマネ：この翼の下へ、どうぞ。……あの、少し、はみ出ますけど。
                ハクア：ね、いっしょに起きましょう。朝は、ふたりで起きると、寒くないの。
                [place snow dawn peaks, sound heal]
                なだれ竜ドドウ(Happy)：……おはよう。
                ――雪原に、四日ぶりの朝が来ました。
                [cover 1200, music fadeout]
                ――
                [clear, place snow snowlight snowfall, uncover 1200]
                ――けれど、夜になっても、空に星は戻りません。
                [tint Noise 600]
                ナギ(Question)：星を返しても、すぐにはがれる。あとには、また、あの紙。「もう少しだけ」。
                ナギ(Question)：……空のほうに、なにか、いる。
                """
            ),
        ];

    /// <summary>
    /// Here the thread of the notes is tied up: 5-5 reads the name ヨハク from the library's records,
    /// and 5-10 answers his phrase with 「もう少しだけ、じゃなくていいよ」. ナギ claims to have seen the writing at
    /// the sea and in the woods, which holds only while the tales of 1-10 and 2-10 contain the
    /// note. In 5-10 the command still first_seal is given again before each line until the film
    /// starts, so a line added to that stretch should have it too.
    /// </summary>
    static Tale[] Night =>
        [
            new(
                "空の白い四角",
                Chapters.QuestCode(5, 1),
                false,
                """
                edge bgm_dusk
                トンカ：見な。星をはがしたあとが、四角く残ってる。こいつは、ていねいな仕事だ。
                スズリ：乱暴にむしったのではないわ。角から、そっと。大切なものを、はがすように。
                ハルノ(Question)：大切なのに、はがしたの？
                [voice coo, act Sad]
                ぷくり(Disappointe)：ぷく……。
                スズリ：会って、聞きましょう。夜の奥の、なにもない場所で。
                """
            ),
            new(
                "延滞の記録",
                Chapters.QuestCode(5, 5),
                true,
                """
                library starless bgm_dusk
                [sound page]
                夜の館長ホウロ：貸出の記録を見せよう。星、一枚。星、一枚。星、一枚。借り主は、いつも同じ名だ。
                [filter Noise 300]
                ナギ(Question)：……「ヨハク」。
                [unfilter Noise 600]
                夜の館長ホウロ：返却の欄には、こうある。「もう少しだけ」。毎晩、同じ字でな。
                ナギ(Panic)：……その字、知ってる。海でも、森でも、見た。
                [vanish, sound page, wait 600]
                夜の館長ホウロ：
                [think]
                ハルノ(Disappointe)：（……さびしかったんだ、その人。）
                """
            ),
            new(
                "余白の王さま",
                Chapters.QuestCode(5, 10),
                true,
                """
                nowhere throne peeled bgm_dusk
                空白の王ヨハク(Disappointe)：……わたしには、なにもない。星を借りているあいだだけ、だれかがいるような気がした。
                [far, tint White 2500, music fadeout]
                空白の王ヨハク(Disappointe)：返す。ぜんぶ、返す。わたしは、ただの空白だから。
                [shout, near, untint White 200, filter Focus 0, shake 500, sound hit]
                ハルノ：ちがうよ！
                [unfilter Focus 0]
                ハルノ：ねえ、ヨハク。シールを貼るとき、いちばん大事なのは、なんだと思う？
                空白の王ヨハク(Question)：……シール？
                [music bgm_story, act Joy]
                ハルノ(Happy)：貼る場所！　なにもないから、なんでも貼れるんだよ。
                [still first_seal, sound seal, wait 1200]
                ――@
                [still first_seal]
                ――ハルノは、ガブンから返してもらった最初の一枚を、王さまの胸に、そっと貼りました。ぺたり。
                [still first_seal]
                空白の王ヨハク(Happy)：……あたたかい。
                [still first_seal]
                ハルノ(Happy)：もう少しだけ、じゃなくていいよ。ずっと、いて。
                [film rising_stars, clear, place cape night lighthouse, wait 3500]
                ――
                ――夜空は、とても大きな余白です。今夜も、だれかが、そこに星を貼っています。
                [enter Left]
                ナギ(Happy)：次の島へ行こうか。貼る場所は、まだまだあるよ。
                [jump, sound jump]
                ハルノ(Happy)：うん！　<player>さん、のりとはさみ、持った？
                """
            ),
        ];

    /// <summary>Before and after the fight at the secret place of the second part's first chapter.</summary>
    static Tale[] Secret =>
        [
            new(
                "はしごの届く夜",
                SideStories.SecretOf(SideStories.GroupOf(SideStories.SecondPart, 1)),
                false,
                """
                shore night stars bgm_story
                トンカ：ここだ。おれが、はじめて星を直した浜。……だれにも、言ってない。
                ハルノ(Question)：言ってないのに、連れてきてくれたの？
                トンカ(Shy)：思い出を、あれだけ拾われちゃな。
                [shake 600, sound rumble]
                トンカ(Panic)：おっと、先客だ！　はしご、たのむ！
                """
            ),
            new(
                "ねじ一本",
                SideStories.SecretOf(SideStories.GroupOf(SideStories.SecondPart, 1)),
                true,
                """
                shore night stars bgm_story
                [sound star]
                トンカ(Happy)：あった！　あのとき海に落とした、ねじ。
                ハルノ(Question)：じゃあ、その星、ねじが一本足りないまま？
                トンカ：ああ。だから、あいつだけ、ゆれてるだろ。
                ――いちばん低い星が、ウインクをするように、またたきました。
                トンカ(Shy)：……直さないでおくか。あれを目じるしに、帰ってきたやつがいるかもしれない。
                """
            ),
        ];
}
