using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Tells which boxes will be opened for what is missing, until the player wants to hear it no more.</summary>
public sealed class ItemBoxNoticeDialogPresenter : BaseDialogPresenter<ItemBoxNoticeDialogView, ItemBoxNoticeDialogData>
{
    [Inject]
    readonly SystemConfigModel _configModel;

    public ItemBoxNoticeDialogPresenter()
    {
        AnswerOn(_view.NoButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.YesButtonObservable, ButtonMode.BUNDLE_ADMIT);
    }

    protected override void Initialize(ItemBoxNoticeDialogData data) => _view.SetItems(data.ItemList);

    /// <summary>Only who goes on has decided about the next time.</summary>
    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        if (button != ButtonMode.BUNDLE_ADMIT)
            return button;
        _configModel.SetIsUseItemBoxNoticeOnCharacterList(!_view.IsNoShow);
        _configModel.Save();
        return button;
    }
}
