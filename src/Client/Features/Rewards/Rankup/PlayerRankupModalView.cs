/*
 * Shows rank, stamina and party cost as rows of old and new values under an animated headline.
 * Initialize derives the old values by subtracting the gains from the player's current state. The
 * presenter starts the animation by AnimationName and listens to the close button, through which
 * taps, the auto battle and the back key all pass.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The rank, the stamina and the maximum cost of a party, before and after.</summary>
public sealed class PlayerRankupModalView : DialogView
{
    public const string AnimationName = "PlayerRankUp";
    /// <summary>
    /// These names tie the objects built in the constructor to the tracks in Graph. Change them in
    /// one place only, and the animation loses its target.
    /// </summary>
    const string Words = "Words";
    const string Card = "Card";

    readonly Label _oldRank = Old();
    readonly Label _newRank = New();
    readonly Label _oldStamina = Old();
    readonly Label _newStamina = New();
    readonly Label _oldCost = Old();
    readonly Label _newCost = New();

    public PlayerRankupModalView()
    {
        var panel = Ui.Panel(
                null,
                Line("ランク", _oldRank, _newRank, 56),
                Line("いまのスタミナ", _oldStamina, _newStamina, 156),
                Line("パーティコスト", _oldCost, _newCost, 256)
            )
            .Sized(900, 400)
            .Named(Card);
        panel.Place.At(0, -60);
        var words = Ui.Letters("ランクアップ！", 130, 5, Palette.Gold, Palette.Coral, Palette.Mint).Named(Words);
        words.Place.At(0, 260);
        CloseButton.Place.At(0, -380).Sized(416, 112);
        var body = new SceneObject("Body").Put(panel, words, CloseButton);
        body.Place.Sized(1200, 900);
        // Runs on unscaled time, so a changed game speed doesn't affect the animation.
        Animator = body.Add(new Animator(Graph()) { Unscaled = true });
        Body(body);
    }

    public Animator Animator { get; }
    public CustomButton CloseButton { get; } = Ui.Primary("OK");
    public Observable<Unit> onClick_CloseButton => CloseButton.Clicked;

    static Label Old() => Ui.Text(Type.Number with { Size = 44, Color = Palette.Quiet }, "", TextAlign.MiddleRight);

    static Label New() => Ui.Text(Type.Number with { Size = 60, Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);

    /// <summary>
    /// One row, y below the panel's upper edge: name, old value, arrow, new value. Rows are 84 high
    /// and start 100 apart, which leaves gaps of 16.
    /// </summary>
    static SceneObject Line(string name, Label before, Label now, float y) =>
        new SceneObject(name)
            .Put(
                Ui.Text(Type.Heading, name, TextAlign.MiddleLeft).Spot(56, 0, 270, 84),
                before.Spot(330, 0, 180, 84),
                Ui.Glyph(Sign.Next, 40, Palette.Quiet).Spot(540, 22, 40, 40),
                now.Spot(620, 0, 230, 84)
            )
            .Over(y);

    /// <summary>
    /// Rests in Idle until the presenter plays the named state, then returns there. The pairs are
    /// time and value: the headline grows from 0 to 1.2 at .25 and settles at 1 by .4, while the
    /// card waits at .8 until .3, overshoots to 1.04 at .5 and rests at 1 from .6.
    /// </summary>
    static AnimatorGraph Graph() =>
        AnimatorGraph.Of(
            new AnimatorState("Idle"),
            new AnimatorState(
                AnimationName,
                new Clip(AnimationName, .9f)
                    .Scale(Words, (0, 0), (.25f, 1.2f), (.4f, 1), (.9f, 1))
                    .Rotation(Words, (0, -10), (.3f, 3), (.45f, 0))
                    .Scale(Card, (0, .8f), (.3f, .8f), (.5f, 1.04f), (.6f, 1)),
                "Idle"
            )
        );

    public void Initialize(PlayerRankupModalData data)
    {
        // NowPlayer must already include the gains. At level 12 with 1 level gained, the old rank
        // is 12 - 1 = 11, and the party costs are looked up for levels 11 and 12.
        var (now, gained) = (data.NowPlayer, data.RewardPlayer);
        var old = now.Level - gained.Level;
        (_oldRank.Text, _newRank.Text) = ($"{old}", $"{now.Level}");
        (_oldStamina.Text, _newStamina.Text) = ($"{now.Stamina - gained.Stamina}", $"{now.Stamina}");
        (_oldCost.Text, _newCost.Text) = (CostOf(data.Masters, old), CostOf(data.Masters, now.Level));
        this.PlaySound("levelup").Forget();
    }

    /// <summary>
    /// The cost comes from the master row for the level; without such a row, a dash is shown
    /// instead of failing.
    /// </summary>
    static string CostOf(IReadOnlyList<PlayerLevelStatusMaster> masters, int level) =>
        masters.FirstOrDefault(row => row.Level == level) is { } row ? $"{row.MaxPartyCost}" : "－";

    public void AutoButtonClick() => CloseButton.Click();

    /// <summary>Like the button, but silent.</summary>
    public override Task OnBackKey(Action action)
    {
        // Mute first, since the click on the next line would otherwise play the button's sound.
        CloseButton.SEMute = true;
        CloseButton.Click();
        return Task.CompletedTask;
    }
}
