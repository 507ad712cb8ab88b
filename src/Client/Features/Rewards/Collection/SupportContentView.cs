/*
 * Builds the support page from data handed to it: a function that gives the seals of a kind, and
 * the list of totals. Initialize removes the old cards, then adds one per kind with its total and
 * seals. AddSeal creates an icon and fills it at once, so the caller has nothing left to do.
 */
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using SupportBonus = Tarvo.Data.Enum.Scene.SealStatus.SupportBonus;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>The seals that support best, kind by kind, and what the whole album gives.</summary>
public sealed class SupportContentView : BaseView
{
    public const int SealCount = 5;
    const float IconSize = 120;

    /// <summary>
    /// Sets both the order of the cards and their names; a kind missing here gets no card.
    /// </summary>
    static readonly (SupportBonus Kind, string Name)[] _kinds =
    [
        (SupportBonus.Offense, "攻撃"),
        (SupportBonus.Hp, "HP"),
        (SupportBonus.Intellect, "回復"),
        (SupportBonus.SpecialAbilityPoint, "BP"),
    ];

    static readonly ObjectTemplate _sealIcon = ObjectTemplate.Of<SealIconPresenter>();

    public SupportContentView() => this.With(new VerticalGroup { Spacing = 20, Align = LayoutAlign.MiddleCenter });

    public void Initialize(Func<SupportBonus, IReadOnlyList<SealDTO>> sealsOf, IReadOnlyList<PassiveStatusDTO> totals)
    {
        Object.DestroyChildren();
        foreach (var (kind, name) in _kinds)
        {
            // The status holds its kind as a number, hence the cast. Without a match the total is
            // 0.
            var total = totals.FirstOrDefault(status => status.Kind == (int)kind)?.Value ?? 0;
            var sum = Ui.Column(
                Ui.Text(Type.Heading, $"{name}サポート"),
                Ui.Text(Type.Title with { Color = Palette.CoralDeep }, CollectionTexts.Support(kind, total))
            );
            var row = Ui.Row(sum.Gap(4).Aligned(LayoutAlign.MiddleLeft).Wide(260)).Aligned(LayoutAlign.MiddleLeft);
            this.Put(Ui.Card().Holding(row, new Padding(32, 16, 0, 0)).Grow());
            var seals = sealsOf(kind);
            if (seals.Count == 0)
                row.Put(Ui.Text(Type.Caption, "シールを 限界突破すると、ここで なかまを ささえます。"));
            // Takes the first five in the order given. Nothing is sorted here, so sealsOf must
            // return the strongest first if those are to be shown.
            foreach (var seal in seals.Take(SealCount))
                AddSeal(row, seal, kind);
        }
    }

    void AddSeal(SceneObject row, SealDTO seal, SupportBonus kind)
    {
        var (room, marks) = (RewardLayout.IconRoom(IconSize), new SealIconLimitBreakView());
        marks.Initialize(seal);
        var value = Ui.Text(Type.Number, CollectionTexts.Support(kind, seal.SupportOf(kind)));
        row.Put(Ui.Row(room, Ui.Column(value, marks.Room(96, 24)).Gap(6).Wide(100)).Gap(4));
        // The icon is created inside the room already placed in the row, then initialized before
        // it gets its seal.
        var icon = vInstantiate(_sealIcon, room).Get<SealIconPresenter>()!.Shown(SealIconView.Size, IconSize);
        icon.Initialize();
        icon.SetData(seal, isDispLimitBreak: false, isDispLevel: false, isUseSelectButton: true);
    }
}
