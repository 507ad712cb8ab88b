using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class LinkEffectListDialogView : DialogView
{
    readonly Panel _panel = Ui.Panel("");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly CustomButton _leftButton = Ui.IconButton(Sign.Back, Act.Secondary, 84);
    readonly CustomButton _rightButton = Ui.IconButton(Sign.Next, Act.Secondary, 84);
    readonly Label _pageCountText = Ui.Text(Type.Heading);
    readonly HorizontalGroup _pageCountParent = Ui.Row();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(24);
    int _maxPage;

    public LinkEffectListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _leftButton.SeTypeValue = _rightButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        _infiniteScroll.InTray().Place.Stretch(60, 180, 72, 64);
        _pageCountParent.Put(_leftButton.Named("Back"), _pageCountText.Sized(150, 60), _rightButton.Named("Next"));
        Body(
            _panel
                .Put(_infiniteScroll, _closeButton.Spot(448, 822, 416, 104), _pageCountParent.Spot(896, 832, 356, 84))
                .Sized(LinkEffectSimpleListItemView.Width + 132, 970)
        );
    }

    public Observable<Unit> LeftButtonObservable => _leftButton.Clicked;
    public Observable<Unit> RightButtonObservable => _rightButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(SealDTO? seal, int maxPage)
    {
        _maxPage = maxPage;
        _pageCountParent.Object.Active = maxPage > 1;
        _panel.Title = seal?.SealMaster is { } master ? $"[{master.SecondName}]{master.Name}のリンク効果一覧" : "リンク効果一覧";
    }

    public void CreateListItems(Action<LinkEffectSimpleListItemPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<LinkEffectSimpleListItemPresenter>(), item =>
            setUp(item.Get<LinkEffectSimpleListItemPresenter>()!)
        );

    /// <param name="pageCount">From 1.</param>
    public void UpdatePageCount(int pageCount)
    {
        _pageCountText.Text = $"{pageCount}/{_maxPage}";
        (_leftButton.Interactable, _rightButton.Interactable) = (pageCount > 1, pageCount < _maxPage);
    }

    public void UpdateItemData(IReadOnlyList<LinkEffectSimpleListItemView.ViewData> items) => _infiniteScroll.UpdateItemData(items);
}
