namespace Tarvo.Server.Content;

/// <summary>The mini game's season: a week of play, then a day on which the results stay on show.</summary>
sealed class MiniGameContent : IContent
{
    const string Opening = "story_mini_game_0001";

    public void Fill(Tables tables)
    {
        tables.Add(
            new MiniGameMaster
            {
                // A season has a code of its own, so that its scores begin anew.
                Code = $"mini_game_{tables.Week:yyyyMMdd}",
                Name = "ぺたぺたシール合わせ",
                AssetName = "mini_game_0001",
                BeginningAtText = tables.Day(0),
                DisplayAtText = tables.Day(6),
                EndAtText = tables.Day(7),
                StartStoryCode = Opening,
            }
        );
        TaleContent.Add(
            tables,
            Opening,
            TaleContent.EventShelf,
            "ぺたぺた大会",
            """
            shore bgm_sea
            ぷくり(Happy)：ぷくぷく！
            ナギ：天使はお守りに、お守りは悪魔に、悪魔は天使に勝つ。強いほうを、上から貼るんだって。
            ハルノ(Question)：ヘッドのシールは？
            ナギ：どれにでも貼れる。しかも、いいことが起きる。
            ハルノ(Happy)：よーし、時計の砂が落ちきるまで、貼って貼って貼りまくるよ！
            """
        );
    }
}
