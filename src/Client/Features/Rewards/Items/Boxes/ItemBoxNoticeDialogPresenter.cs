using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Shows which boxes will be opened for missing items, until the player switches this off.</summary>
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

    /// <summary>Saves the choice about the next time only if the player goes on.</summary>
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
