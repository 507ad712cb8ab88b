/*
 * Checks what buttons, toggles and tabs report and which sound they play. The sounds last a
 * different number of whole seconds each, and Heard steps the game until silence and returns that
 * number, so a length stands for a sound. Since Heard plays the sound out, it is called after each
 * tap whose sound matters, before the next tap. Make builds the usual button with these sounds;
 * the toggles and the soundless button are put together in their tests.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.Container;
using Tarvo.Shared;
using static Tarvo.Shared.CustomButton;

namespace Tarvo.Client.Tests.Controls;

public sealed class ButtonTests : GameTest
{
    /// <summary>The sounds differ in length, so that a test can tell which one plays.</summary>
    static readonly SystemSEData _sounds = new([
        new(SystemSEData.Kind.DECIDE, Clip(1)),
        new(SystemSEData.Kind.CANCEL, Clip(2)),
        new(SystemSEData.Kind.SELECT, Clip(3)),
    ]);

    /// <summary>
    /// One channel at 1000 samples a second, so Clip(2) has 2000 samples and lasts two seconds.
    /// </summary>
    static AudioClip Clip(int seconds) => new("clip", new short[seconds * 1000], 1, 1000);

    /// <summary>Seconds that the sound lasts; 0 for silence.</summary>
    int Heard()
    {
        var frames = 0;
        // Returns only once nothing plays. The frames that a sound takes rarely add up to its
        // exact length, hence the rounding.
        for (; Audio.IsPlaying; frames++)
            Game.Step();
        return (int)Math.Round(frames * Game.FrameTime);
    }

    CustomButton Make(SE_TYPE sound = SE_TYPE.DECIDE)
    {
        var button = Ui.Primary("決定");
        (button.SeTypeValue, button.SEData) = (sound, _sounds);
        return Show(button);
    }

    [Fact]
    public void A_button_that_looks_locked_clicks_and_says_so()
    {
        var button = Make();
        var flags = new List<bool>();
        button.OnClickAsObservableWithDisableFlag().Subscribe(flags.Add);
        Game.Tap("決定");
        Assert.Equal(1, Heard());
        // Disable only makes the button look locked: the click still arrives, with the flag true,
        // and the sound changes from DECIDE (1) to CANCEL (2). Interactable, tested below, stops
        // the click itself.
        button.Disable = true;
        Game.Tap("決定");
        Assert.Equal(2, Heard());
        Assert.Equal([false, true], flags);
    }

    [Fact]
    public void A_one_time_sound_waits_while_the_button_is_mute_and_plays_once()
    {
        var button = Make();
        // Four seconds, longer than any of the usual sounds, so that it cannot be mistaken for
        // one.
        button.SetNextSe(Clip(4));
        button.SEMute = true;
        Game.Tap("決定");
        // The muted tap must not use up the one-time sound: the next tap plays it (4), and the one
        // after is back to DECIDE (1).
        Assert.Equal(0, Heard());
        button.SEMute = false;
        Game.Tap("決定");
        Assert.Equal(4, Heard());
        Game.Tap("決定");
        Assert.Equal(1, Heard());
    }

    [Fact]
    public void A_locked_button_reports_presses_and_can_still_be_held()
    {
        var button = Make();
        var (presses, clicks) = (0, 0);
        button.OnPointerClickWhenNotInteractableObservable().Subscribe(_ => presses++);
        button.Clicked.Subscribe(_ => clicks++);
        button.Interactable = false;
        // Holding has to be measured in real time, so it must work while the game's time stands
        // still. The limit lies between .6 and .7 seconds.
        Time.Scale = 0;
        Press(button);
        Game.Run(.6);
        Assert.False(button.Hold);
        Game.Run(.1);
        Assert.True(button.Hold);
        Release(button);
        Assert.False(button.Hold);
        Assert.Equal((1, 0), (presses, clicks));
        // CANCEL lasts 2 seconds and .7 have passed under the finger. The remaining 1.3 round to
        // 1, and the 1 added makes up for the part already played.
        Assert.Equal(2, Heard() + 1); // part of it has played while the finger was down
    }

    [Fact]
    public void A_button_that_disappears_under_the_finger_is_no_longer_held()
    {
        var button = Make();
        Press(button);
        Game.Run(.7);
        Assert.True(button.Hold);
        // Switching the object off must end the hold at once, although no release ever comes, and
        // time passing must not bring it back.
        button.Object.Active = false;
        Assert.False(button.Hold);
        Game.Run(1);
        Assert.False(button.Hold);
    }

    [Fact]
    public void Without_a_sound_source_the_click_counts_and_an_error_is_logged()
    {
        var button = Ui.Primary("決定");
        // Placed on a bare canvas and given no sounds, unlike a button from Make.
        Game.Stage.Scenes.Active.Place(new Canvas().Put(button));
        var clicks = 0;
        button.Clicked.Subscribe(_ => clicks++);
        Game.Step();
        Game.Tap("決定");
        Assert.Equal(1, clicks);
        Assert.Equal(["AudioSourceが設定されていません。"], Game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_button_of_several_states_steps_at_each_release()
    {
        var toggle = new CustomMultiToggle();
        var shown = new[] { new SceneObject("a"), new SceneObject("b"), new SceneObject("c") };
        toggle.ToggleObjects.AddRange(shown);
        Show(Ui.Dress(toggle, Art.Act.Secondary, "自動")).Put(shown);
        var seen = new List<int>();
        toggle.OnChangeToggleIndexAsObservable.Subscribe(seen.Add);
        // There are three states, so 5 ends at index 2, the last. The tap then goes round to 0,
        // and both changes are reported.
        toggle.ToggleIndex = 5;
        Assert.Equal([false, false, true], shown.Select(o => o.ActiveSelf));
        Game.Tap("自動");
        Assert.Equal([true, false, false], shown.Select(o => o.ActiveSelf));
        Assert.Equal([2, 0], seen);
    }

    [Fact]
    public void A_toggle_makes_a_sound_at_each_change_but_not_for_its_initial_value()
    {
        var toggle = Ui.Switch(true);
        (toggle.SEData, toggle.OffSeTypeValue, toggle.DisableSeTypeValue) = (_sounds, SE_TYPE.DECIDE, SE_TYPE.CANCEL);
        (toggle.OnGameObject, toggle.OffGameObject) = (new SceneObject(), new SceneObject());
        Show(toggle);
        // The toggle starts switched on, and silence here shows that the starting value makes no
        // sound.
        Assert.Equal(0, Heard());
        Game.Tap(toggle.Object);
        Assert.Equal(1, Heard());
        Assert.Equal((false, true), (toggle.OnGameObject.ActiveSelf, toggle.OffGameObject.ActiveSelf));
        toggle.Disable = true;
        Game.Tap(toggle.Object);
        Assert.Equal(2, Heard());
        // While it looks locked, the tap still turns IsOn back to true, but the two objects keep
        // showing the off state.
        Assert.Equal((true, false, true), (toggle.IsOn, toggle.OnGameObject.ActiveSelf, toggle.OffGameObject.ActiveSelf));
    }

    [Fact]
    public void Of_two_tabs_only_the_new_one_makes_a_sound()
    {
        CustomToggle[] tabs = [Ui.Tab("前"), Ui.Tab("後")];
        // The tab that is left would play SELECT, three seconds long, so hearing 1 means that only
        // the new tab's DECIDE played.
        foreach (var tab in tabs)
            (tab.SEData, tab.OnSeTypeValue, tab.OffSeTypeValue) = (_sounds, SE_TYPE.DECIDE, SE_TYPE.SELECT);
        Show(Ui.Tabs(tabs));
        Game.Tap("後");
        Assert.True(tabs[1].IsOn);
        Assert.Equal(1, Heard());
    }
}
