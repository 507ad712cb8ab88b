/*
 * Checks that the numbers on home's buttons stay right while the player acts in dialogs, without
 * home being loaded again. Each deed is stored under a name, and the theory passes only that name
 * and looks the deed up. The test reads five values of NotificationModel as one tuple before and
 * after the deed, then loads home anew and expects the same tuple.
 */
using Tarvo.Client.Tests.Shop;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Home;

/// <summary>The player stays at home, and the counts on its buttons follow what happens in the dialogs above it.</summary>
public sealed class HomeBadgeTests(ServerFixture server)
{
    static readonly Dictionary<string, Action<HomeGame>> _deeds = new()
    {
        ["a slip is drawn"] = static game =>
        {
            game.TapThrough("おみくじ");
            game.Tap(game.Find<View.Shared.ItemGachaButtonView>().Object);
            // By default SeeRewards stops when one dialog is left, which here is the one the slip
            // was drawn in.
            game.SeeRewards();
        },
        ["something is said"] = static game =>
        {
            game.Tap(game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
            game.Until(() => game.Get<MessageModel>().CurrentChatRoom is not null, "the rooms");
            game.Idle();
            game.Wait(game.Get<MessageModel>().PostMessage("こんにちは", null));
        },
        ["a present is taken"] = static game => game.TapThrough("プレゼント", "受け取る"),
        ["something is said, then another profile written"] = static game =>
        {
            // The field is read when the deed runs, long after its initializer has finished, so
            // the entry is there.
            _deeds!["something is said"](game);
            game.Wait(game.Get<ProfileModel>().UpdateComment("よろしく"));
        },
        ["a subscription is bought"] = static game =>
        {
            game.BeOfAge();
            game.OpenGemShop();
            game.Idle();
            game.Tap(game.Labels().First(static label => label.Text == "かもめの定期便").Object);
            game.TapWhenFree("購入する");
            game.TapWhenFree("支払う");
            game.Read("購入が完了しました");
        },
    };

    public static TheoryData<string> Deeds => [.. _deeds.Keys];

    [Theory]
    [MemberData(nameof(Deeds))]
    public void Counts_are_the_same_as_on_a_new_visit_to_home(string deed)
    {
        using var game = HomeGame.OfVeteran(server);
        var before = Counts();
        _deeds[deed](game);
        game.Idle();
        game.Save("badges-" + deed);
        var after = Counts();
        // Without this, a deed that changes no count would pass the comparison below.
        Assert.NotEqual(before, after);

        game.Wait(game.Scenes.LoadScene(Mirel.MVRP.SceneCodes.Home));
        game.Settle();
        game.Idle();
        Assert.Equal(Counts(), after);

        (int, int, int, bool, bool) Counts() =>
            game.Get<NotificationModel>() is var now
                ? (now.AchievementCount, now.PresentCount, now.CollectionAchieve, now.PanelMissionAchieved, now.BattlePassAchieve)
                : default;
    }
}
