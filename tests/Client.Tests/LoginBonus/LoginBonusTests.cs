/*
 * Plays the login bonus scene and checks its gifts, its seal icons, its last day and an unknown
 * bonus, and the text of a bonus's period. The tests that play the scene give the bonuses to
 * LoginBonusModel with Take and only then load it, because the scene shows what the model holds.
 * From there they close the present's dialog and read the labels behind it. The test of the period
 * needs no game and calls LoginBonusUIView.CreateTermText directly.
 */
using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Contests;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Client.Tests.LoginBonus;

public sealed class LoginBonusTests(ServerFixture server)
{
    /// <summary>
    /// A point away from the dialog and its button, for clicks that should only move the scene on.
    /// </summary>
    static readonly Vector2 _beside = new(960, 40);

    [Fact]
    public void Each_bonus_of_the_day_is_shown_and_named_before_home_opens()
    {
        using var game = new HomeGame(server);
        var model = game.Get<LoginBonusModel>();
        game.Wait(model.GetLoginBonus());
        // The bonuses come from the server first; three are kept to match the three pairs of the
        // loop below.
        model.Take([.. model.LoginBonuses.Take(3)]);
        game.Scenes.LoadScene(SceneCodes.LoginBonus).Forget();
        // The comment also picks the way to close the dialog: the gift that has one is closed with
        // OK, the others with Escape, so both ways are covered.
        foreach (var (gift, comment) in new[] { ("来てくれて", "ジェム"), ("灯りがついて", ""), ("ひとつぶずつ", "") })
        {
            game.UntilSeen(gift);
            // There is nothing to skip until the present has arrived.
            game.Tap(_beside);
            game.UntilSeen("今日のプレゼント");
            Assert.True(game.Sees(gift) && game.Sees(comment));
            Assert.False(game.Sees("次はこれ"));
            game.Run(.4);
            if (comment.Length > 0)
                game.Tap("OK");
            else
                game.Press(Key.Escape);
            game.Until(() => !game.Sees("今日のプレゼント"));
            // The next present is announced only after the dialog has closed; while it was open,
            // the same label had to be missing.
            Assert.True(game.Sees("次はこれ"));
            // Long enough after the dialog not to be a double click.
            game.Run(.4);
            // This click leads on to the next gift or, after the third, out of the scene.
            game.Tap(_beside);
        }
        game.SkipStoryTo(SceneCodes.Home);
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_seal_is_shown_as_a_seal_on_its_day_and_in_the_dialog()
    {
        using var game = new HomeGame(server);
        game.Get<LoginBonusModel>().Take([new LoginBonusDTO { LoginBonusCode = "login_bonus_0003", PreviousReceiveDay = 3 }]);
        game.Scenes.LoadScene(SceneCodes.LoginBonus).Forget();
        game.UntilSeen("今日のプレゼント");
        game.Run(.5);
        game.Save("login-seal");
        Assert.NotNull(game.Find<LoginBonusRewardItemDialogView>().Object.GetInChildren<Presenter.SealIconPresenter>());
        game.TapThrough("OK");
        game.Save("login-next");
        // Exactly one icon may remain once the dialog is gone: the seal on its own day, and none
        // on days with other presents.
        Assert.Single(game.Find<LoginBonusUIView>().Object.GetAllInChildren<Presenter.SealIconPresenter>());
    }

    [Fact]
    public void The_last_day_of_a_bonus_announces_no_other()
    {
        using var sunday = ServerFixture.At(new(2027, 3, 7, 10, 0, 0, TimeSpan.FromHours(9)));
        using var game = new HomeGame(sunday);
        game.Get<LoginBonusModel>().Take([new LoginBonusDTO { LoginBonusCode = "login_bonus_0003", PreviousReceiveDay = 2 }]);
        game.Scenes.LoadScene(SceneCodes.LoginBonus).Forget();
        game.UntilSeen("今日のプレゼント");
        game.Run(.5);
        game.TapThrough("OK");
        // The prompt has to be there first; otherwise the missing announcement could just mean
        // that the scene isn't ready.
        Assert.True(game.Sees("クリックで次へ"));
        Assert.False(game.Sees("次はこれ"));
    }

    [Fact]
    public void A_bonus_that_the_tables_dont_know_doesnt_block_the_way_home()
    {
        using var game = new HomeGame(server);
        game.Tolerate("code=unknown");
        game.Get<LoginBonusModel>().Take([new LoginBonusDTO { LoginBonusCode = "unknown", PreviousReceiveDay = 1 }]);
        game.Scenes.LoadScene(SceneCodes.LoginBonus).Forget();
        // Waits until home has been left. Without this, the next line could find home still active
        // and pass before the bonus scene was ever tried.
        game.Until(() => game.Scenes?.ActiveSceneCode != nameof(SceneCodes.Home), "the bonus");
        game.SkipStoryTo(SceneCodes.Home);
    }

    /// <summary>
    /// For NEW_USER the period is the player's own: it ends with the bonus's ExpiredAtText, 05/08
    /// 10:00, and begins 7 days earlier, on 05/01. Without a condition the dates come from the
    /// master, and the seconds of its end are cut off. NONE with an empty end gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(LoginBonusEnum.CONDITION.NEW_USER, "", "開催期間 : 2024/05/01 〜 2024/05/08 10:00")]
    [InlineData(LoginBonusEnum.CONDITION.NONE, "", "")]
    [InlineData(null, "2024/06/30 23:59:00", "開催時期：2024/06/01 ～ 2024/06/30 23:59")]
    public void The_period_is_that_of_the_player_or_of_the_bonus(LoginBonusEnum.CONDITION? kind, string end, string expected)
    {
        var master = new LoginBonusMaster { BeginningAtText = "2024/06/01 00:00:00", EndAtText = end };
        // Called by hand here and for the bonus below, since neither object comes from a
        // serializer.
        master.OnAfterDeserialize();
        var bonus = new LoginBonusDTO { ExpiredAtText = "2024/05/08 10:00:00" };
        bonus.OnAfterDeserialize();
        var condition = kind is { } given ? new LoginBonusConditionMaster { Kind = given } : null;
        Assert.Equal(expected, LoginBonusUIView.CreateTermText(bonus, master, condition, 7));
    }
}
