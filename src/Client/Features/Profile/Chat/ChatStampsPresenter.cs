using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The player's stamps, words and faces apart, with those used last above the others.</summary>
public sealed class ChatStampsPresenter : BasePresenter
{
    const int HorizontalCount = 5;
    const float Gap = 16;
    const float Width = HorizontalCount * (ChatStampIconView.Size + Gap);
    static readonly ObjectTemplate _stampPrefab = ObjectTemplate.Of<ChatStampIconPresenter>();

    [Inject]
    readonly MessageModel _model;

    readonly CustomToggle _messageToggle = Ui.Tab("ことば");
    readonly CustomToggle _sealToggle = Ui.Tab("なかま");
    readonly Label _recentText = Ui.Text(Type.Note, "さいきん使ったスタンプ", TextAlign.MiddleLeft);
    readonly HorizontalGroup _recentItemsParent = Ui.Row();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly CustomButton _closeButton = Ui.Quiet("もどる");

    public ChatStampsPresenter()
    {
        _infiniteScroll.Columns = HorizontalCount;
        (_recentItemsParent.Spacing, _recentItemsParent.Align) = (Gap, LayoutAlign.MiddleLeft);
        var panel = Ui.Panel(
                "スタンプ",
                Ui.Tabs(_messageToggle, _sealToggle).Spot(60, 64, Width, 68),
                _recentText.Spot(68, 148, Width, 36),
                _recentItemsParent.Spot(60, 184, Width, ChatStampIconView.Size),
                _infiniteScroll.Spot(60, 156, Width, 600),
                _closeButton.Spot(60 + (Width - 300) / 2, 784, 300, 84)
            )
            .Sized(Width + 120, 900);
        Place.Stretch();
        this.Put(Ui.Shade().Placed(static p => p.Stretch(-600, -300, -600, -300)), panel);
        Object.Active = false;
    }

    protected override void OnStarted()
    {
        _infiniteScroll.Fill(_stampPrefab, Listen);
        _closeButton.Clicked.Subscribe(_ => Object.Active = false).AddTo(this);
        _sealToggle.ValueObservable.Subscribe(_ => Build()).AddTo(this);
    }

    /// <summary>Shows the panel, with the stamps as they are now.</summary>
    public void Show()
    {
        Object.Active = true;
        Build();
    }

    void Build()
    {
        var isSeal = _sealToggle.IsOn;
        var recent = isSeal ? _model.RecentStampsForSeal : _model.RecentStampsForMessage;
        foreach (var old in _recentItemsParent.Object.Children.ToArray())
            old.Destroy();
        foreach (var stamp in recent)
        {
            var icon = _stampPrefab.Copy(_recentItemsParent.Object);
            icon.Get<ChatStampIconPresenter>()!.UpdateItem(stamp);
            Listen(icon);
        }
        _recentText.Object.Active = recent.Count > 0;
        var top = recent.Count > 0 ? 356 : 156;
        _infiniteScroll.Spot(60, top, Width, 756 - top);
        var kind = isSeal ? StampMaster.Kind.Seal : StampMaster.Kind.Message;
        var stamps = _model.Stamps.Where(stamp => stamp.Master?.StampKind == kind).ToList();
        _infiniteScroll.UpdateItemData(stamps);
        _model.MarkStampsAsSeen(stamps);
    }

    void Listen(SceneObject icon) => icon.Get<ChatStampIconPresenter>()!.ButtonObservable.Subscribe(Pick).AddTo(this);

    void Pick(StampDTO stamp)
    {
        _model.SetCurrentStamp(stamp);
        Object.Active = false;
    }
}
