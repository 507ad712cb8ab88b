/*
 * Builds a banner from a plate, the skill's name and a tag for the party, and animates them as one
 * group. The presenter sets the name through SetPassiveData and then plays "PassiveName", which
 * leads back to "Hidden" by itself. The clips find the group by its object name, so "Banner" must
 * stay the same in both places.
 */
using System.Numerics;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>Shows the name of a leader's skill for a moment.</summary>
public sealed class PlayerPartyView : BaseView
{
    public const float Width = 324;

    readonly Label _passiveName = Ui.Text(Type.OnPicture with { Size = 30 });

    public PlayerPartyView(PARTY_INDEX partyIndex)
    {
        var plate = new Sticker("battle plate", BattleArt.Plate);
        plate.Place.Stretch();
        var who = Ui.Text(Type.Tag with { Size = 20, Color = Art.Palette.Plum, Plate = Art.Palette.Gold }, BattleArt.NameOf(partyIndex));
        who.Place.Pin(0, 1).At(28, 18).Sized(240, 30);
        who.Align = TextAlign.MiddleLeft;
        _passiveName.Place.Stretch(24, 2, 24, 8);
        var body = new SceneObject("Banner").Put(plate, _passiveName, who);
        body.Place.Stretch();
        // Invisible until the animation raises this alpha. One group lets plate, name and tag fade
        // together.
        body.Add(new CanvasGroup { Alpha = 0 });
        Object.Put(body);
        Place.Sized(Width, 72);
        // The banner slides in from 120 to the left within 0.25 seconds, is fully visible from
        // 0.15 to 1.1, and fades during the last 0.2 while it drifts 60 to the right.
        Animator = new Animator(
            AnimatorGraph.Of(
                new AnimatorState("Hidden", new Clip("Hidden", 0).Alpha("Banner", (0, 0))),
                new AnimatorState(
                    "PassiveName",
                    new Clip("PassiveName", 1.3f)
                        .Alpha("Banner", (0, 0), (.15f, 1), (1.1f, 1), (1.3f, 0))
                        .Position(
                            "Banner",
                            new Frame<Vector2>(0, new(-120, 0), Ease.OutCubic),
                            new Frame<Vector2>(.25f, default),
                            new Frame<Vector2>(1.1f, default),
                            new Frame<Vector2>(1.3f, new(60, 0))
                        ),
                    "Hidden"
                )
            )
        );
        this.With(Animator);
    }

    public Animator Animator { get; }

    public void SetPassiveData(PassiveAbilityMaster passiveAbilityMaster) => _passiveName.Text = passiveAbilityMaster.Name;
}
