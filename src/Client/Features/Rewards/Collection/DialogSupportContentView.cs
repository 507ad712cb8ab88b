/*
 * Builds the cards of the support page but leaves the seal icons empty. The caller runs Clear,
 * then AddGroup once per kind, and fills the icons it gets back. AddGroup puts the kind's total at
 * the left of a row and lets AddSeal append an icon, its value and its limit break marks for each
 * seal.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using SupportBonus = Tarvo.Data.Enum.Scene.SealStatus.SupportBonus;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>A card for each kind of support: its total, and the seals that give it.</summary>
public sealed class DialogSupportContentView : BaseView
{
    const float IconSize = 120;
    /// <summary>
    /// Swells to 112% at 0.15 s, is back at 100% at 0.4 s and then rests for 2 s before the loop
    /// starts again.
    /// </summary>
    static readonly ObjectTemplate _sealIcon = ObjectTemplate.Of<SealIconPresenter>();

    /// <summary>Lets the value pulse now and then.</summary>
    static readonly Clip _valueTextAnim = new Clip("Beat", 2.4f, loops: true).Scale("", (0, 1), (.15f, 1.12f), (.4f, 1), (2.4f, 1));

    public DialogSupportContentView() => this.With(new VerticalGroup { Spacing = 20, Align = LayoutAlign.MiddleCenter });

    public void Clear() => Object.DestroyAllChildren();

    /// <returns>An icon for each seal, for the caller to fill.</returns>
    public IReadOnlyList<SealIconPresenter> AddGroup(SupportBonus kind, int total, IReadOnlyList<SealDTO> seals)
    {
        var sum = Ui.Column(
            Ui.Text(Type.Heading, $"{NameOf(kind)}サポート"),
            Ui.Text(Type.Title with { Color = Palette.CoralDeep }, CollectionTexts.Support(kind, total))
        );
        var row = Ui.Row(sum.Gap(4).Aligned(LayoutAlign.MiddleLeft).Wide(260)).Aligned(LayoutAlign.MiddleLeft);
        this.Put(Ui.Card().Holding(row, new Padding(32, 16, 0, 0)).Grow());
        // With no seals, a hint takes their place and the returned list is empty.
        if (seals.Count == 0)
            row.Put(Ui.Text(Type.Caption, "シールを限界突破すると、ここでユニットをささえます。"));
        // The spread runs the query at once and keeps the result. A lazy query would create the
        // icons anew each time the caller enumerated it.
        return [.. seals.Select(seal => AddSeal(row, seal, kind))];
    }

    SealIconPresenter AddSeal(SceneObject row, SealDTO seal, SupportBonus kind)
    {
        var (room, marks) = (RewardLayout.IconRoom(IconSize), new SealIconLimitBreakView());
        marks.Initialize(seal);
        var value = Ui.Text(Type.Number, CollectionTexts.Support(kind, seal.SupportOf(kind)));
        row.Put(Ui.Row(room, Ui.Column(value, marks.Room(96, 24)).Gap(6).Wide(100)).Gap(4));
        value.With(new ClipPlayer(_valueTextAnim) { Unscaled = true }).Get<ClipPlayer>()!.Play();
        return vInstantiate(_sealIcon, room).Get<SealIconPresenter>()!.Shown(SealIconView.Size, IconSize);
    }

    /// <summary>
    /// Any kind not named here falls through to BP.
    /// </summary>
    static string NameOf(SupportBonus kind) =>
        kind switch
        {
            SupportBonus.Offense => "攻撃",
            SupportBonus.Hp => "HP",
            SupportBonus.Intellect => "回復",
            _ => "BP",
        };
}
