/*
 * Shows one level's rewards through two icons and reports the level to the course. Initialize must
 * give the icons their course before the list calls UpdateItem.
 */
using Tarvo.Interface;
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>The rewards of a level in one course. Only the first two are shown.</summary>
public sealed class LevelCellPresenter : BasePresenter, IScrollItem
{
    readonly IconPresenter[] _iconPresenters = [new(), new()];
    readonly LevelCellView _view;
    BattlePassRewardItemMaster[] _rewards = [];

    public LevelCellPresenter()
    {
        _view = new(_iconPresenters[0], _iconPresenters[1]);
        _view.Object.Add(this);
    }

    /// <summary>0 until it shows a level.</summary>
    public ReactiveProperty<int> CurrentLevel { get; } = new();

    public void Initialize(BattlePassCourseMaster courseMaster)
    {
        foreach (var icon in _iconPresenters)
            icon.Initialize(courseMaster);
    }

    public void UpdateItem(object itemData, int index)
    {
        // Compares the array itself, not its contents, so a group must be a new array for a change
        // to show.
        if (ReferenceEquals(itemData, _rewards))
            return;
        _rewards = (BattlePassRewardItemMaster[])itemData;
        _view.SetCellData(_rewards);
        // Zip stops at the shorter side: a third reward is left out, and with one reward the
        // second icon keeps its former one, hidden by the view.
        foreach (var (icon, reward) in _iconPresenters.Zip(_rewards))
            icon.UpdateItem(reward);
        // Set last, so that subscribers find the cell already filled.
        CurrentLevel.Value = _rewards[0].Level;
    }

    public void UpdateStates()
    {
        foreach (var icon in _iconPresenters)
            icon.UpdateState();
    }
}
