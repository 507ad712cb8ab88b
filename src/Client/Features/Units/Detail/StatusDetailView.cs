/*
 * Lays out the stats of a unit and fills the level, the boost grade and its gauge. The icons, the
 * table and the leader skill are presenters that the owner fills through the public properties.
 * SetContent only decides whether the leader skill or the note in its place is visible.
 */
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A unit's stats: level, boost and icons in one line, the table below them, and its leader skill.</summary>
public sealed class StatusDetailView : BaseView
{
    readonly Label _levelText = Ui.Text(Type.GreatNumber);
    readonly Label _boostRankText = Ui.Text(Type.GreatNumber with { Color = Palette.GoldDeep });
    /// <summary>
    /// All six slots are created up front. SetRankData hides those that the current grade doesn't
    /// use.
    /// </summary>
    readonly EvolutionIconView[] _rankSlotObjects = [.. Enumerable.Range(0, 6).Select(static _ => new EvolutionIconView(44))];
    readonly Card _noHaveLeaderAbilityObject = Ui.Card().Holding(Ui.Text(Type.Caption, "リーダースキルなし"));

    public StatusDetailView()
    {
        var head = Ui.Row(
                Ui.Row(Ui.Text(Type.Caption, "Lv."), _levelText).Gap(6),
                Ui.Row(Ui.Text(Type.Caption, "ブースト"), _boostRankText, EvolutionIconView.Gauge(_rankSlotObjects)).Gap(12),
                Ui.Spacer(),
                Signs
            )
            .Gap(40);
        var table = StatusItemPresenter.Table(3, StatusItems).Padded(new Padding(0, 0, 0, 12));
        // The leader skill and the note without one both sit in the column, and SetContent
        // activates one of them.
        Ui.Column(head.FillAcross(), table, LeaderAbility, _noHaveLeaderAbilityObject).Gap(12).FillAcross().With(this);
    }

    public UnitSignsPresenter Signs { get; } = new(Ui.Row());

    /// <summary>Power, cost, then the combat stats.</summary>
    public StatusItemPresenter[] StatusItems { get; } =
    [
        .. Enumerable
            .Range(0, StatusType.GetOtherTypes().Length + StatusType.GetTypesWithoutMP().Length)
            .Select(static _ => new StatusItemPresenter(hasDifference: false)),
    ];
    public AbilityInfoItemPresenter LeaderAbility { get; } = new();

    public void SetContent(UnitDTO unit, bool isLeaderAbility)
    {
        _levelText.Text = $"{unit.Level}";
        (LeaderAbility.Object.Active, _noHaveLeaderAbilityObject.Object.Active) = (isLeaderAbility, !isLeaderAbility);
        // The gauge values are those of the current grade, not a total over all grades.
        SetRankData(
            unit.CurrentEvolutionStatusMaster.Grade,
            unit.GetCurrentGradeEvolutionStatusGauge,
            unit.GetMaxCurrentGradeEvolutionStatusGauge
        );
    }

    void SetRankData(int grade, int gauge, int maxGauge)
    {
        // The cast makes the text the name of the enum member. A grade without a member would
        // appear as its number.
        _boostRankText.Text = $"{(UnitEnum.EVOLUTION_GRADE)grade}";
        // With a gauge of 2 out of 4, slots 0 and 1 are lit, 2 and 3 are unlit, and 4 and 5 are
        // hidden. isEvenNumber counts from one, so index 1, the second slot, is even. A maximum
        // above 6 still shows six slots.
        foreach (var (index, slot) in _rankSlotObjects.Index())
            slot.Hidden(index >= maxGauge).Initialize(isEvenNumber: index % 2 == 1, isEnable: index < gauge);
    }
}
