using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>What the dialogs of a journey have in common: who is good at it, and what it may bring.</summary>
public sealed class JourneyProspectsPresenter : BasePresenter
{
    [Inject]
    readonly JourneyModel _journeyModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly JourneyProspectsView _view = new();

    public JourneyProspectsPresenter() => _view.Object.Add(this);

    public void Initialize(JourneyDTO journey)
    {
        var away = _journeyModel.GetUsedUnitCodes();
        foreach (var bonus in journey.JourneyBonusUnits)
            if (bonus.UnitMaster is { } unit)
                _view.AddBonusUnit(unit.FaceName, bonus.HasBonusUnit, away.Contains(unit.Code)).Forget();
        if (journey.FeatureDropItemMaster is { } featured)
            AddReward(featured, isFeatured: true);
        foreach (var drop in journey.DropItemMasters)
            AddReward(drop, isFeatured: false);
    }

    void AddReward(JourneyDropItemMaster drop, bool isFeatured)
    {
        if (_itemMasterModel.GetMasterByCode(drop.ItemCode) is { } item && (isFeatured || !_journeyModel.CheckHideDropItem(item)))
            ObjectTemplate
                .Of<QuestDetailRewardIconPresenter>()
                .Copy<QuestDetailRewardIconPresenter>(_view.RewardParent)
                .InitializeForJourney(item, drop.ItemAmount, isFeatured);
    }
}
