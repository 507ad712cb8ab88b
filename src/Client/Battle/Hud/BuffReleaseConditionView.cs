/*
 * Shows what it still takes to break a guard, and plays the moment of the break. Initialize hides
 * the panel, and UpdateBuffReleaseCondition shows or hides it according to the buff it is given.
 * The break label is separate: only the animation makes it visible, once a caller plays
 * "BuffAbilityBreak" through the public Animator, so it can appear whether or not the panel is
 * shown.
 */
using Tarvo.Art;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Shared;
using static Tarvo.Data.Master.ActiveAbilityEffectMaster;

namespace Tarvo.View.Battle;

public sealed class BuffReleaseConditionView : BaseView
{
    const string AttackCountText = "あと{0}回の攻撃でガードがくずれる";
    const string DamageText = "あと{0}ダメージでガードがくずれる";

    /// <summary>Breaking glass.</summary>
    const string BreakSound = "mirror";

    /// <summary>Seconds until the hit lands and breaks the guard, which the server reports when the attack begins.</summary>
    const float Blow = .35f;

    readonly Label _buffReleaseConditionText = Ui.Text(Type.OnPicture with { Size = 24 });
    readonly SceneObject _panel = new("Panel");
    readonly Label _break = Ui.Text(Type.Great with { Size = 64, Color = Palette.Gold }, "ガードブレイク！").Sized(640, 84);

    public BuffReleaseConditionView()
    {
        Place.Sized(600, 44);
        var plate = new Sticker("battle plate", BattleArt.Plate);
        foreach (var part in (Component[])[plate, _buffReleaseConditionText])
            part.Place.Stretch();
        _panel.Place.Stretch();
        // Overrides the plain stretch that the loop gave this label, so that its text keeps a
        // margin which the plate doesn't have.
        _buffReleaseConditionText.Place.Stretch(28, 0, 28, 0);
        _panel.Put(plate, _buffReleaseConditionText);
        _break.Named("Break").With(new CanvasGroup { Alpha = 0 });
        // Below the panel, which stays until the hit lands, or longer if there is a second guard.
        _break.Place.At(0, -72);
        Object.Put(_panel, _break);
        // With Blow at .35, the label is invisible until .35 s, then pops from scale .6 to 1.15 at
        // .48 s and settles at 1 by .55 s. It fades from 1.35 s to the clip's end at 1.65 s, and
        // "Still" keeps it hidden.
        Animator = new Animator(
            AnimatorGraph.Of(
                new AnimatorState("Still", new Clip("Still", 0).Alpha("Break", (0, 0))),
                new AnimatorState(
                    "BuffAbilityBreak",
                    new Clip("Break", Blow + 1.3f)
                        .Scale("Break", (Blow, .6f), (Blow + .13f, 1.15f), (Blow + .2f, 1))
                        .Alpha("Break", (0, 0), (Blow, 0), (Blow + .03f, 1), (Blow + 1, 1), (Blow + 1.3f, 0))
                        .Event(Blow, nameof(PlayBreak)),
                    "Still"
                )
            )
        );
        this.With(Animator);
    }

    public Animator Animator { get; }

    public void Initialize()
    {
        _panel.Active = false;
        _ = SynthSounds.Of(BreakSound);
    }

    /// <summary>
    /// The clip's event calls this by name at Blow, so the sound starts together with the label.
    /// </summary>
    void PlayBreak() => this.PlaySound(BreakSound).Forget();

    /// <summary>
    /// Null hides the panel and leaves the old text in place. For an attack count of 3 the text
    /// becomes "あと3回の攻撃でガードがくずれる".
    /// </summary>
    public void UpdateBuffReleaseCondition(BuffInfo? buffInfo)
    {
        _panel.Active = buffInfo is not null;
        var text = (KIND?)buffInfo?.CancelConditionKind switch
        {
            KIND.Damage or KIND.Ratio => DamageText,
            KIND.AttackCount => AttackCountText,
            _ => null,
        };
        if (text is not null)
            _buffReleaseConditionText.Text = string.Format(text, buffInfo!.CancelRemainingValue);
    }
}
