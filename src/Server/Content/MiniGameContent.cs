namespace Tarvo.Server.Content;

/// <summary>The mini game's season: a week of play, then a day on which the results stay on show.</summary>
sealed class MiniGameContent : IContent
{
    public void Fill(Tables tables) =>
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
            }
        );
}
