using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Lists what the player has drawn so far.</summary>
public sealed class LogDialogPresenter : BaseDialogPresenter<LogDialogView>
{
    [Inject]
    readonly GachaModel _gachaModel;

    public LogDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) => InitializeAsync().Forget();

    async Task InitializeAsync()
    {
        var logs = await _gachaModel.Logs();
        if (!IsGone)
            _view.Show(logs);
    }
}
