/*
 * Offers the parts of the story and records the choice. Initialize decides whether the second part
 * is shown and whether it wears a lock; Choose puts the category in the shared scene model of the
 * chapter list and answers with admit. The scene itself is loaded by MainButtonsPresenter, which
 * opened the dialog.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.QuestList;

namespace Tarvo.Presenter.QuestList;

/// <summary>Lets the player choose a part of the story, which the chapter list then shows.</summary>
public sealed class MainQuestSelectDialogPresenter : BaseDialogPresenter<MainQuestSelectDialogView>
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _mainQuestListSceneModel;

    public override void Initialize(DialogData? data)
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.BUNDLE_DENY);
        var second = _questMasterModel.GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.SecondaryMain).FirstOrDefault();
        // The second part is shown only if its category exists and at least one of its groups is
        // open.
        _view.Initialize(
            second is not null && _questMasterModel.GetQuestGroupMastersByCategoryCode(second.Code).Any(static group => group.IsOpen)
        );
        _view.LockSecondaryMain(second is not null && !_questModel.IsReleasedBy(second.ReleaseQuestCode));
        _view.MainQuestButtonObservable.Subscribe(_ => Choose(QuestEnum.CATEGORY.Main)).AddTo(this);
        _view.SecondaryMainQuestButtonObservable.Subscribe(_ => Choose(QuestEnum.CATEGORY.SecondaryMain)).AddTo(this);
    }

    void Choose(QuestEnum.CATEGORY category)
    {
        // Without a category of this kind nothing happens, and the dialog stays open.
        if (_questMasterModel.GetQuestCategoryMasterByCategory(category) is not [var first, ..])
            return;
        // Has to come before the answer, since the chapter list is loaded without arguments and
        // depends on this model.
        _mainQuestListSceneModel.SetMaster(first, null, null);
        Answer(ButtonMode.BUNDLE_ADMIT);
    }
}
