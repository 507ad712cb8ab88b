using Tarvo.Interface;
using Tarvo.Presenter.Shared;

namespace Tarvo.Presenter;

/// <summary>A cell in the list of what a journey may bring. It shows every seal that the player has as known.</summary>
public sealed class JourneyDetailRewardIconPresenter : QuestDetailRewardIconPresenter, IScrollItem
{
    JourneyFind? _find;

    public void UpdateItem(object itemData, int index)
    {
        if (itemData is not JourneyFind find || find == _find)
            return;
        _find = find;
        _view.Initialize(isReward: false, find.IsFeatured, isEventEffect: false, isEventExtend: false, missionIndex: -1);
        ShowIcon(find.Item, find.Amount, find.IsFeatured, static _ => true);
    }
}
