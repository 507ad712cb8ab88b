/*
 * Opens dialogs above the shop and follows them to their answer, and also checks a few models and
 * animation helpers directly. A dialog's data is filled in first and then given to `Dialogs.Show`,
 * whose task completes when the dialog closes and tells which button ended it. The tests let the
 * game run before they tap, and `Wait` moves it on until the task is done. Time passes only when a
 * test runs the game, which is what makes the animation checks exact.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Shared;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Presenter;
using ButtonMode = Mirel.MVRP.Data.DialogData.ButtonMode;

namespace Tarvo.Client.Tests.Frame;

/// <summary>Small dialogs that many screens open. The player has 100 gems and is in the shop.</summary>
public sealed class SharedDialogTests : IDisposable
{
    readonly ClientGame _game = new(SceneCodes.Shop, isPlain: true);

    public SharedDialogTests() => _game.Get<PlayerDataModel>().UpdateGem(new() { Free = 70, Paid = 30 });

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Returns the task while the dialog is still open, so the caller can tap first and wait
    /// afterwards. The count takes the place of the keyword everywhere in the text.
    /// </summary>
    Task<(SceneObject? Dialog, ButtonMode Button)> Ask(int count, string keyword = "[N]")
    {
        var model = _game.Get<GemConsumeConfirmDialogModel>();
        model.SetData(count, "[N]こ、たしかに [N]こ", keyword);
        var answer = _game.Dialogs.Show(model);
        _game.Run(.5);
        return answer;
    }

    /// <summary>
    /// The limits of what can be paid: nothing at all, and the whole balance of 70 free and 30 paid
    /// gems, which count together.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void A_player_with_enough_gems_spends_them(int count)
    {
        var answer = Ask(count);
        Assert.True(_game.Sees($"{count}こ、たしかに {count}こ"));
        _game.Tap("使う");
        Assert.Equal(ButtonMode.YES, _game.Wait(answer).Button);
    }

    [Fact]
    public void A_player_who_lacks_gems_is_led_to_the_shop_and_can_go_on_afterwards()
    {
        // One gem more than the player has. No keyword is given, so the text must appear as it was
        // written.
        var answer = Ask(101, "");
        Assert.True(_game.Sees("[N]こ、たしかに [N]こ"));
        _game.Tap("使う");
        _game.Run(.5);
        _game.Tap("ショップへ");
        _game.UntilSeen("年齢確認");
        _game.Run(.5);
        _game.Tap("やめる");
        _game.UntilSeen("使う");
        _game.Run(.5);
        // The detour through the shop dialog and the age check must not answer the first question;
        // its task is still open.
        Assert.False(answer.IsCompleted);
        // The open dialog has to follow the new balance. With 1,500 gems the 101 can be paid, so
        // the same button now answers YES.
        _game.Get<PlayerDataModel>().UpdateGem(new() { Free = 1_500, Paid = 0 });
        _game.Step();
        Assert.True(_game.Sees("1,500"));
        _game.Tap("使う");
        Assert.Equal(ButtonMode.YES, _game.Wait(answer).Button);
    }

    [Fact]
    public void A_new_player_must_have_a_name_that_every_device_can_show()
    {
        var heard = new List<string>();
        Action? close = null;
        var data = new TutorialNameEditDialogData
        {
            OnDecideAction = end => (close, _) = (end, heard.Count),
            OnEditingAction = () => heard.Add("editing"),
            OnEndEditAction = () => heard.Add("end"),
            OnNameErrorAction = () => heard.Add("empty"),
        };
        var answer = _game.Dialogs.Show(data, ObjectTemplate.Of<TutorialNameEditDialogPresenter>());
        _game.Run(.5);
        Assert.True(_game.Stage.Input.TextTarget is TextField, "The player can't write at once.");
        _game.Tap("これにする");
        // Confirming without a name reports the error instead of deciding.
        Assert.Equal("empty", heard[^1]);
        // Typing continues in the field, with or without a click on it.
        _game.Type("ネル");
        _game.Tap(_game.Stage.Scenes.Find("Cover")!);
        _game.Step(2);
        _game.Type("☀フィ");
        _game.Step();
        // The sun sign is dropped and the rest is added to what was typed before: ネル and フィ give
        // ネルフィ.
        Assert.Equal(("ネルフィ", true), (_game.Get<TutorialStateModel>().PlayerName, _game.Sees("ネルフィ")));
        // A tap beside the dialog confirms too.
        _game.Tap(new System.Numerics.Vector2(40, 40));
        _game.Run(.2);
        Assert.False(answer.IsCompleted);
        // `close` has a value only if the tap beside the dialog counted as a decision, so this
        // call checks that too.
        close!();
        Assert.Equal(ButtonMode.DECIDE, _game.Wait(answer).Button);
    }

    [Fact]
    public void A_text_is_kept_without_characters_that_some_devices_lack()
    {
        var model = _game.Get<InputDialogModel>();
        model.Initialize(10, "  ");
        var answer = _game.Dialogs.Show(model);
        _game.Run(.5);
        // Two spaces are not a text, so the button must not end the dialog yet.
        _game.Tap("決定");
        Assert.False(answer.IsCompleted);
        _game.Tap(_game.Stage.Scenes.Active.FindAny<TextField>()!.Object);
        _game.Type("よろしく♪");
        _game.Step(2);
        _game.Tap("決定");
        Assert.Equal(ButtonMode.DECIDE, _game.Wait(answer).Button);
        // The expected text goes through the same filter that the name of the test refers to, so
        // the check holds whichever of these characters the filter removes.
        Assert.Equal("  よろしく♪".RemoveNotDisplayableString(), model.InputCharacter);
    }

    [Fact]
    public void Notices_stay_unread_until_they_are_opened()
    {
        var (notification, notices) = (_game.Get<NotificationModel>(), _game.Get<NoticeDialogModel>());
        Assert.Equal("?newids=", notices.GetNewCmsIdParm());
        notification.SetNewCmsIds([5, 9]);
        notification.SetUnreadNoticeIds([5, 9]);
        Assert.Equal("?newids=5,9", notices.GetNewCmsIdParm());
        notices.UpdateReadedIds(9);
        // 1 is not among the unread notices. Reporting it changes nothing, so only 9 is recorded
        // as read and 5 stays unread.
        notices.UpdateReadedIds(1);
        Assert.Equal([5], notification.UnreadNoticeIds!);
        Assert.Equal([9], _game.Get<PlayerConfigModel>().ReadedCmsIds);
    }

    [Fact]
    public void Support_gets_what_the_player_writes()
    {
        var contact = _game.Get<ContactDialogModel>();
        contact.Initialize();
        contact.SetDeviceInfo(ContactDialogModel.DisplayId, "12 34");
        contact.SetDeviceInfo(ContactDialogModel.DeviceName, "机の PC");
        // The display id is known by now but is left out as long as there is no token.
        Assert.Equal("/index.html?title_code=tarvo&device=%E6%9C%BA%E3%81%AE%20PC", contact.GetContactURI());
        contact.SetDeviceInfo(ContactDialogModel.Token, "a&b");
        // With a token, the token and the id come first. Values are escaped: a bare `&` in the
        // token would begin a new parameter.
        Assert.StartsWith("/index.html?mstoken=a%26b&user_id=12%2034&device=", contact.GetContactURI());
    }

    [Fact]
    public void A_quest_is_repeated_as_often_as_the_player_has_chosen()
    {
        var auto = new AutoBattleModel();
        auto.Initialize(true, false, QuestEnum.TYPE.Hard);
        // Repeating needs both the switch and a number. It is on here but no number has been
        // chosen, and further down switching it off wins over the 2.
        Assert.False(auto.IsAutoBattleAgain());
        auto.SetAutoBattleNum(2);
        Assert.True(auto.IsAutoBattleAgain());
        auto.SetIsAutoBattle(false);
        Assert.False(auto.IsAutoBattleAgain());
    }

    [Fact]
    public void Every_list_has_filters_of_its_own() => Assert.Equal(["SpecialSeal", "Favorite", "CanReinforce"], OtherFilterItems.Of(1));

    [Fact]
    public void Only_the_end_of_the_animation_played_last_counts()
    {
        var clip = new Clip("clip", .2f);
        var graph = new AnimatorGraph(
            new AnimatorLayer(
                AnimatorGraph.BaseLayer,
                new("Idle", clip),
                new("In", clip) { Next = "Idle" },
                new("Out", clip) { Next = "Idle" }
            )
        );
        var animator = new Animator(graph);
        var presenter = new AnimatorPresenter(animator);
        _game.Stage.Scenes.Find("UICanvas")!.Put(animator);
        presenter.PlayAnimation("In");
        // Starts before any frame has run for `In`. After 0.1 seconds `Out` is half over; after
        // 0.4 it has passed its 0.2 and returned to `Idle`, and only that end may count.
        presenter.PlayAnimation("Out");
        _game.Run(.1);
        Assert.False(presenter.EndState);
        _game.Run(.3);
        Assert.True(presenter.EndState);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void An_animation_waits_while_the_game_is_out_of_sight(bool playsOn, bool isOver)
    {
        var animator = new Animator(AnimatorGraph.Of(new AnimatorState("Idle", new("rest", 0)), new AnimatorState("In", new("in", 1))));
        var presenter = new AnimatorPresenter(new View.AnimatorView(animator) { DisableApplicationPause = playsOn });
        _game.Stage.Scenes.Find("UICanvas")!.Put(animator);
        presenter.PlayAnimationFromPosition("In", 0, .5f);
        _game.Stage.Pause(true);
        // The speed is set during the pause and must hold afterwards. `In` lasts one second and
        // starts halfway, so at speed 2 it needs 0.25 seconds and the final 0.3 are enough; at
        // speed 1 they would not be. With `DisableApplicationPause` it already ends during the
        // pause.
        presenter.SetAnimatorSpeed(2);
        _game.Run(1);
        _game.Stage.Pause(false);
        Assert.Equal(isOver, presenter.EndTargetState("In"));
        _game.Run(.3);
        Assert.True(presenter.EndTargetState("In"));
    }

    [Fact]
    public void The_back_key_closes_the_pages_of_a_feature_before_the_last()
    {
        var model = _game.Get<ContentTipsDialogModel>();
        model.SetData("gacha", 3);
        var answer = _game.Dialogs.Show(model);
        _game.UntilSeen("1 / 3");
        _game.Run(.5);
        // Calls the back key handler of the topmost dialog directly. On page 1 of 3 it must close
        // the dialog, not turn a page.
        _game.Wait(_game.Dialogs.AllDisplayDialogs[^1].Get<View.ContentTipsDialogView>()!.OnBackKey(static () => { }));
        Assert.Equal(ButtonMode.CLOSE, _game.Wait(answer).Button);
    }
}
