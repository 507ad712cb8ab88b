/*
 * Arranges a column for each party under the tabs and reports which tab was turned on.
 * CreateSingleUnitViews fills the columns with bars and returns them, and from then on the
 * presenter updates the bars directly. It is for one call per dialog, because the bars are added
 * to the columns and none are removed.
 */
using Tarvo.Shared;
using static Tarvo.Data.BattleResultDamageDetailDialogData;
using static Tarvo.Model.Battle.PlayerPartyModel;
using SingleUnitView = Tarvo.View.Battle.BattleResultDamageDetailDialogSingleUnitView;

namespace Tarvo.View.Battle;

/// <summary>A bar for each position, party by party. The highest has a star.</summary>
public sealed class BattleResultDamageDetailDialogView : DialogView
{
    const int MAX_UNIT = 4;

    static readonly ObjectTemplate _singleUnitBarPrefab = ObjectTemplate.Of<SingleUnitView>();

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    /// <summary>
    /// The order has to match the values of Tab, as OnTabToggleChanged casts the index.
    /// </summary>
    readonly CustomToggle[] _tabToggles = [Ui.Tab("与えたダメージ"), Ui.Tab("受けたダメージ"), Ui.Tab("回復した量")];
    /// <summary>
    /// Indexed by the value of PARTY_INDEX, so those values have to run from 0 without gaps.
    /// </summary>
    readonly VerticalGroup[] _unitListBases = [.. Enum.GetValues<PARTY_INDEX>().Select(List)];

    public BattleResultDamageDetailDialogView()
    {
        // The ace has a single bar, which leaves room for the button beside it.
        var parties = Ui.Row(_unitListBases[0], _unitListBases[1], _unitListBases[2]).Gap(28);
        var foot = Ui.Row(_unitListBases[(int)PARTY_INDEX.ACE], Ui.Spacer(), _closeButton.Sized(360, 92))
            .Gap(28)
            .Aligned(LayoutAlign.LowerLeft);
        Body(Ui.Dialog("みんなの活躍", 1560, Ui.Tabs(_tabToggles).High(68).FillAcross(), parties, foot.FillAcross()));
    }

    public Observable<Unit> onClick_CloseButton => _closeButton.Clicked;

    /// <summary>
    /// The first value of each toggle is skipped, so that subscribing changes no tab. Later, a
    /// switch from the first to the second toggle passes on just the second, as TakeDamage.
    /// </summary>
    public Observable<Tab> OnTabToggleChanged =>
        _tabToggles
            .Select(static (toggle, index) => toggle.ValueObservable.Skip(1).Where(static isOn => isOn).Select(_ => (Tab)index))
            .Merge();

    static VerticalGroup List(PARTY_INDEX party) =>
        Ui.Column(Ui.Text(Type.Caption, BattleArt.NameOf(party)).High(32)).Gap(14).Aligned(LayoutAlign.UpperLeft);

    /// <summary>
    /// The ace's column gets position 0 alone, the others positions 0 to 3.
    /// </summary>
    public List<SingleUnitView> CreateSingleUnitViews() =>
        [
            .. from party in Enumerable.Range(0, _unitListBases.Length)
            from position in Enumerable.Range(0, party == (int)PARTY_INDEX.ACE ? 1 : MAX_UNIT)
            select CreateSingleUnitView(party, position),
        ];

    SingleUnitView CreateSingleUnitView(int partyIndex, int positionIndex)
    {
        var bar = _singleUnitBarPrefab.Copy<SingleUnitView>(_unitListBases[partyIndex]);
        // Done before the bar is returned, as the presenter looks up its unit by these two
        // numbers.
        bar.Initialize(partyIndex, positionIndex);
        return bar;
    }
}
