/*
 * Starts the chapter list when its object is created: it settles the category, shows the header
 * with its title, then lets the list presenter fill itself.
 */
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Presenter.MainQuestList;

/// <summary>The chapter list. Taps are blocked until it is complete.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _sceneModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly ListUiPresenter _listUiPresenter = new();

    public ScenePresenter()
    {
        var screen = Ui.Layer("MainQuestList", _listUiPresenter);
        screen.Add(this);
    }

    protected override void OnCreated() => ModelInitialize().Forget();

    async Task ModelInitialize()
    {
        // Without a chosen category the first main one is taken. If there is none, it stays null
        // and the title is empty.
        if (_sceneModel.QuestCategoryMaster is null)
            _sceneModel.SetMaster(_questMasterModel.GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.Main).FirstOrDefault(), null, null);
        _sharedSceneModel.ShowHeader(true, _sceneModel.QuestCategoryMaster?.Title ?? "");
        // Held until the method ends, so the release animation is covered as well, and let go even
        // if it throws.
        using var hold = HoldScreen();
        await _listUiPresenter.Initialize();
    }
}
