using Tarvo.Core.Component;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class LogDialogView : DialogView
{
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);
    readonly EmptyNote _emptyText = Ui.Empty("まだ、なにも引いていません。");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public LogDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _infiniteScroll.InTray().Place.Stretch(56, 196, 76, 64);
        _infiniteScroll.ScrollItemOffset = new(0, 16);
        _emptyText.Place.Stretch(56, 196, 76, 64);
        Body(Ui.Dialog("ガチャの履歴", 1300, 900, Ui.Buttons(_closeButton)).Put(_infiniteScroll, _emptyText.Hidden()));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Show(IReadOnlyList<GachaLogDTO> logs)
    {
        _emptyText.Object.Active = logs.Count == 0;
        _infiniteScroll.Fill(ObjectTemplate.Of<LogListItemPresenter>());
        _infiniteScroll.UpdateItemData(logs);
    }
}
