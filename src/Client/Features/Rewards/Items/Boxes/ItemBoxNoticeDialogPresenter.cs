using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Tells which boxes will be opened for what is missing, until the player wants to hear it no more.</summary>
public sealed class ItemBoxNoticeDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly SystemConfigModel _configModel;

    readonly ItemBoxNoticeDialogView _view;

    public ItemBoxNoticeDialogPresenter()
        : this(new ItemBoxNoticeDialogView()) { }

    ItemBoxNoticeDialogPresenter(ItemBoxNoticeDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.NoButtonObservable, ButtonMode.CLOSE);
        AnswerOn(view.YesButtonObservable, ButtonMode.BUNDLE_ADMIT);
    }

    public override void Initialize(DialogData? data) => _view.SetItems((data as ItemBoxNoticeDialogData)?.ItemList ?? []);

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
