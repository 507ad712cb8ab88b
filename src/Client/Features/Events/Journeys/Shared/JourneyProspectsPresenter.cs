using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows what a journey's dialogs have in common: the bonus units, and what the journey may bring.</summary>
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
        _view.ShowRewards([.. Finds(journey)]);
    }

    /// <summary>The featured item comes first, and is listed even if items of its kind are hidden.</summary>
    IEnumerable<JourneyFind> Finds(JourneyDTO journey)
    {
        if (journey.FeatureDropItemMaster is { } featured && _itemMasterModel.GetMasterByCode(featured.ItemCode) is { } rare)
            yield return new(rare, featured.ItemAmount, IsFeatured: true);
        foreach (var drop in journey.DropItemMasters)
            if (_itemMasterModel.GetMasterByCode(drop.ItemCode) is { } item && !_journeyModel.CheckHideDropItem(item))
                yield return new(item, drop.ItemAmount, IsFeatured: false);
    }
}
