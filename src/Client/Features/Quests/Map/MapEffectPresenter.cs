/*
 * Decides whether a map effect is visible, and passes its item picture and count to the view.
 * SetModels has to come before SetEffect, which reads the conditions in order and then updates the
 * view. Later changes to the items run only UpdateItemData again, so results for quests and times
 * stay as SetEffect found them.
 */
using Tarvo.Model;
using Tarvo.View.MainQuest;
using KIND = Tarvo.Data.Master.QuestMapEffectConditionMaster.CONDITION_KIND;

namespace Tarvo.Presenter.MainQuest;

/// <summary>Shows an effect of a map by its last condition. A condition on an amount of items applies in addition.</summary>
public sealed class MapEffectPresenter : BasePresenter
{
    readonly MapEffectView _view;
    MainQuestMapModels _mainQuestMapModels = null!;
    QuestMapEffectConditionMaster? _itemConditionMaster;
    string _text = "";
    /// <summary>
    /// Stays true if no condition on quests or time is found, so that the items alone decide, or
    /// the effect simply shows.
    /// </summary>
    bool _isActive = true;

    /// <param name="isFestive">Whether it marks a date, not something that the player has done.</param>
    public MapEffectPresenter(string mapObjectName, bool isFestive = false)
    {
        (MapObjectName, _view) = (mapObjectName, new(isFestive));
        _view.Named(mapObjectName).Object.Add(this);
    }

    public string MapObjectName { get; }

    public void SetModels(MainQuestMapModels models) => _mainQuestMapModels = models;

    public void SetEffect(QuestMapEffectMaster questMapEffectMaster)
    {
        // Codes without a master are skipped. Each condition on quests or time overwrites
        // _isActive, so their order matters.
        foreach (var code in questMapEffectMaster.ConditionCodes)
            if (_mainQuestMapModels.QuestMasterModel.GetQuestMapEffectConditionMaster(code) is { } condition)
                Take(condition);
        UpdateItemData();
    }

    void Take(QuestMapEffectConditionMaster condition)
    {
        switch ((KIND)condition.Kind)
        {
            case KIND.ITEM:
                _itemConditionMaster = condition;
                if (_mainQuestMapModels.ItemMasterModel.GetMasterByCode(condition.KindCodes) is { } item)
                    _view.SetItem(item.AlphaAssetName);
                _mainQuestMapModels.ItemModel.ServerChangedObservable.Subscribe(_ => UpdateItemData()).AddTo(this);
                break;
            case KIND.QUEST:
                _isActive = _mainQuestMapModels.QuestModel.IsSelectQuestsAllCleared(condition.KindCodes.Split(','));
                break;
            // At exactly the given time, an appearing effect is still hidden and a disappearing
            // one still visible.
            case KIND.APPEAR_TIME:
                _isActive = ServerTime.Now > condition.KindDateTime;
                break;
            case KIND.DISAPPEAR_TIME:
                _isActive = ServerTime.Now <= condition.KindDateTime;
                break;
        }
    }

    void UpdateItemData()
    {
        // HasItems also writes _text, so it has to run before SetContent. If _isActive is false it
        // is skipped, and the old text stays on the hidden effect.
        _view.SetActive(_isActive && HasItems());
        _view.SetContent(_text);
    }

    /// <summary>An amount that can't be parsed is never reached.</summary>
    bool HasItems()
    {
        if (_itemConditionMaster is not { } condition)
            return true;
        // An item that the player doesn't have counts as 0. With 3 owned, a KindValue of "3" is
        // enough and "4" is not.
        var owned = _mainQuestMapModels.ItemModel.GetItemByCode(condition.KindCodes)?.Quantity ?? 0;
        _text = $"{owned}";
        return int.TryParse(condition.KindValue, out var needed) && owned >= needed;
    }
}
