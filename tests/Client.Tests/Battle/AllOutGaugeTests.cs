/*
 * Gives the view a second value .2 seconds after the first, then checks where its texts and top
 * bar come to rest. A bar holds 1000 points: 450 shows 45%, and 3500 shows 350% with three full
 * bars and half of another. At the maximum of 9000 the top bar stays full instead of starting
 * again at 0.
 */
using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Kit;
using Tarvo.Shared;
using Tarvo.View.AllOutBattle;

namespace Tarvo.Client.Tests.Battle;

/// <summary>The stacked bars of special points in an all-out battle.</summary>
public sealed class AllOutGaugeTests
{
    [Theory]
    [InlineData(450, "45%", .45f)]
    [InlineData(3500, "350% 3", .5f)]
    [InlineData(9000, "Max 9", 1)]
    public void The_gauge_comes_to_rest_on_the_last_value_that_it_got(float points, string texts, float fill)
    {
        using var game = new HeadlessGame(640, 360);
        ClientStart.Prepare();
        AddressableLoader.I = PaintedAssets.Shared;
        SceneSkeleton.BuildEmpty(game.Stage.Scenes.Active);
        var view = ObjectTemplate.Of<SpecialAbilityPointView>().Copy<SpecialAbilityPointView>(game.Stage.Scenes.Find("UICanvas")!);

        view.UpdateSpecialAbilityPoint(5200, 9000);
        game.Run(.2);
        view.UpdateSpecialAbilityPoint(points, 9000);
        game.Run(1);

        // Both sides are sorted, so the order of the texts on the screen doesn't matter.
        Assert.Equal(texts.Split(' ').Append("奥義ポイント").Order(), game.Texts().Where(static text => text.Length > 0).Order());
        Assert.Equal(fill, view.Object.GetAllInChildren<Gauge>()[^1].Value, 2);
    }
}
