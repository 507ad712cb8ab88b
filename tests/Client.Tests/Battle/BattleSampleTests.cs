/*
 * Plays a gallery sample up to its chosen moment in a headless game, then checks that the expected
 * words are shown, that passing callouts don't overlap and that nothing was logged as a warning or
 * error.
 */
using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Kit;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Client.Tests.Battle;

/// <summary>The busiest moments of a battle, as the gallery plays them.</summary>
public sealed class BattleSampleTests
{
    [Theory]
    [InlineData("battle-fight", "会心！")]
    [InlineData("battle-guard", "あと12回の攻撃でガードがくずれる")]
    [InlineData("battle-guard", "あと12秒")]
    [InlineData("battle-abilities", "あと2回")]
    [InlineData("battle-buffs", "攻撃ダウン")]
    public void The_texts_of_a_moment_dont_cover_each_other(string sample, string words)
    {
        Samples.Gather();
        using var game = new HeadlessGame(640, 360);
        ClientStart.Prepare();
        AddressableLoader.I = PaintedAssets.Shared;
        SceneSkeleton.BuildEmpty(game.Stage.Scenes.Active);
        var stage = Samples.Find(sample)!.Copy(game.Stage.Scenes.Find("UICanvas"));
        game.Run(Samples.MomentOf(sample));

        Assert.Contains(words, game.Texts());
        var areas = stage
            .GetAllInChildren<Callout>()
            .FindAll(static callout => !callout.Stays)
            .ConvertAll(callout => callout.AreaIn(stage.Place).ToDrawing());
        // Each area is compared with the whole list, itself included, so exactly one hit means
        // that it meets no other. Callouts that stay were left out before.
        Assert.All(areas, area => Assert.Single(areas, area.IntersectsWith));
        Assert.Empty(game.LinesOf(LogLevel.Error).Concat(game.LinesOf(LogLevel.Warning)));
    }
}
