/*
 * Plays the tutorial with simulated taps, drags and typing. PlayUntil checks a goal over and over
 * and now and then lets Act make one move, which Act picks from what is on screen: an agreeing
 * label, the name dialog, the part the guide points at, or else a fixed point. Progress joins the
 * saved state and its inner step into one string for tests to compare.
 */
using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Boot;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Client.Tests.Tutorial;

/// <summary>A new player who follows the guide and agrees to everything.</summary>
sealed class NewPlayerGame(string serverAddress, string folder) : BootGame(serverAddress, folder)
{
    public const string Name = "<b>ほたる";

    static readonly string[] _yes = ["はい", "同意する", "OK", "次へ", "報酬へ", "閉じる", "ストーリーへ", "戻る", "はじめる"];

    public TutorialStateModel State => Get<TutorialStateModel>();

    /// <summary>
    /// Home is also a scene of the tutorial itself, during the draw, so the time of finishing has
    /// to be set as well.
    /// </summary>
    public bool HasFinished => IsHome && Get<PlayerDataModel>().Player.FinishedTutorialAt is not null;

    /// <summary>Called before each of the player's actions.</summary>
    public Action? Looking { get; set; }

    /// <summary>The saved progress: the state, and the step within it.</summary>
    public string Progress =>
        State.CurrentState switch
        {
            STATE.PARTY_EDIT => $"PARTY_EDIT {State.PartyEditState}",
            STATE.BATTLE => $"BATTLE {State.BattleState}",
            STATE.SCENARIO_3 => $"SCENARIO_3 {State.Scenario3State}",
            STATE.PLAYER_NAME => $"PLAYER_NAME {State.PlayerNameState}",
            STATE.GACHA => $"GACHA {State.GachaState}",
            var state => $"{state}",
        };

    /// <summary>Stops in the very frame in which the goal is reached.</summary>
    public void PlayUntil(Func<bool> goal, string what)
    {
        // Counts only the checks that miss the goal: 19 of them just wait and the 20th acts, which
        // gives the screen time to react between two moves.
        var frame = 0;
        Until(
            () =>
            {
                if (goal() || ++frame % 20 != 0)
                    return goal();
                // An error line with a stack trace ends the test at once with that line, instead
                // of a wait for a goal that may not come. Lines that mention a connection are let
                // pass, since some tests break calls on purpose.
                if (LinesOf(LogLevel.Error).FirstOrDefault(line => line.Contains("   at ") && !line.Contains("Connection")) is { } thrown)
                    Assert.Fail(thrown);
                Act();
                return goal();
            },
            what,
            180
        );
    }

    public void PlayToTheEnd() => PlayUntil(() => HasFinished, "Home after the tutorial");

    void Act()
    {
        if (Mirel.MVRP.SceneLoadingManager.IsLoading)
            return;
        Looking?.Invoke();
        // The order matters: an agreeing label goes before the guide's target. The label must be
        // reachable by a tap, so a button covered by a dialog is passed over.
        if (Labels().LastOrDefault(label => _yes.Contains(label.Text) && Reaches(label.Object)) is { } yes)
            Tap(Middle(yes.Object));
        else if (Labels().FirstOrDefault(label => label.Text == "これにする") is { } decide)
            GiveName(decide.Object);
        else if (PointedAt is { Name: TutorialObject.FaceCenterTwo } face)
            Drag(face.Area.Center, face.Area.Center + new Vector2(0, 200));
        else if (PointedAt is { } target)
            Tap(target.Area.Center);
        else if (Screen != nameof(SceneCodes.Title))
            Tap(new Vector2(960, 620));
    }

    public TutorialObject? PointedAt =>
        Stage
            .Scenes.Active.Roots.SelectMany(root => root.GetAllInChildren<TutorialObject>())
            .FirstOrDefault(target => target.Get<Canvas>() is { OverridesSorting: true });

    void GiveName(SceneObject decide)
    {
        // Naming takes two moves: the first finds the field empty and types, a later one finds it
        // filled and confirms.
        var entry = decide.GetInParents<TutorialNameEditDialogView>()!;
        if (entry.GetPlayerName().Length > 0)
        {
            Tap(Middle(decide));
            return;
        }
        Tap(Middle(entry.Object.GetInChildren<TextField>()!.Object));
        Type(Name);
    }

    /// <summary>
    /// The first thing found under the label's middle must belong to the label's own control; a
    /// locked control or something lying above it gives false.
    /// </summary>
    bool Reaches(SceneObject label) =>
        label.GetInParents<Control>() is { IsInteractable: true } control
        && Stage.Input.Under(Middle(label)).FirstOrDefault()?.GetInParents<Control>() == control;

    static Vector2 Middle(SceneObject thing) => thing.Place.ToWorld(thing.Place.Box.Center);
}
