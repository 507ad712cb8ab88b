/*
 * Connects the dialog's tabs and buttons to ProfileConfigDialogModel. A tab change sets up the
 * model and then the list; each selection comes back through SelectCommand and redraws the current
 * and the selected item. Saving goes through the model, and closing first asks about a selection
 * that isn't saved.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Shared;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets the player choose the unit on their icon, the title and the frame. The caller has already fetched the profile.</summary>
public sealed class ProfileConfigDialogPresenter : BaseDialogPresenter<ProfileConfigDialogView>
{
    [Inject]
    readonly ProfileConfigDialogModel _dialogModel;

    public ProfileConfigDialogPresenter() =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = "CHANGE_CONFIRM",
                TitleText = "確認",
                MessageText = "選んだものに変えますか？",
                Buttons = ButtonMode.BUNDLE_YES_NO,
            }
        );

    public override void Initialize(DialogData? data)
    {
        _view.TabObservable.Subscribe(ChangeTab).AddTo(this);
        _view.CloseButtonObserVable.Merge(_view.CancelButtonObserVable).Subscribe(_ => Close()).AddTo(this);
        _view.DecideButtonObserVable.Subscribe(_ => Save().Forget()).AddTo(this);
        _view.RemoveButtonObserVable.Subscribe(_ => Remove()).AddTo(this);
        _dialogModel.SelectCommand.Subscribe(_ => ShowItems()).AddTo(this);
        // The list's models have to be ready before ChangeTab, whose last step fills the list from
        // them.
        _view.List.InitializeModel();
        ChangeTab(Tab.Unit);
    }

    void ChangeTab(Tab type)
    {
        _view.ChangeTab(type);
        // Comes before the list, which reads the model's tab. It also selects the current item, so
        // ShowItems runs from here.
        _dialogModel.Initialize(type);
        _view.List.Initialize();
    }

    void ShowItems()
    {
        var type = _dialogModel.DialogType;
        _view.CurrentItem.SetData(type, _dialogModel.CurrentItem);
        _view.SelectItem.SetData(type, _dialogModel.SelectItem);
        _view.SetActiveRemoveButton(_dialogModel.SelectItem is not null, type == Tab.IconFrame);
    }

    async Task<bool> Save()
    {
        var isSaved = await _dialogModel.Save().Succeeds();
        // The dialog may have gone while the server was answering. Otherwise it is redrawn by
        // hand, since saving changes the current item without raising SelectCommand.
        if (!IsGone)
            ShowItems();
        return isSaved;
    }

    void Remove()
    {
        // With nothing selected on the frame tab, the model saves an empty frame code.
        _dialogModel.SetSelectItem(null);
        Save().Forget();
    }

    void Close()
    {
        if (_dialogModel.IsChanged)
            ShowSimpleDialog(GetSimpleMessageDialogData("CHANGE_CONFIRM")!, () => SaveAndClose().Forget(), () => Answer(ButtonMode.CLOSE))
                .Forget();
        else
            Answer(ButtonMode.CLOSE);
    }

    async Task SaveAndClose()
    {
        // After a failed save the dialog stays open with the selection kept.
        if (await Save())
            Answer(ButtonMode.CLOSE);
    }
}
