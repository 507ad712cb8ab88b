using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Presenter.Shared.CollectionBonus;
using Tarvo.Shared;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>What the album is worth: rank, bonuses and missions on one page, the supporting seals on the other.</summary>
public sealed class MainDialogView : DialogView
{
    const int RewardSlots = 4;

    readonly CustomToggle _bonusTab = Ui.Tab("ボーナス");
    readonly CustomToggle _supportTab = Ui.Tab("サポート");
    readonly SceneObject _bonusPage = new("BonusPage");
    readonly SceneObject _supportPage = new("SupportPage");
    readonly SceneObject _badge = new("Badge");
    readonly Label _handCount = Value();
    readonly Label _crossPower = Value();
    readonly Label _regulerCount = Value();
    readonly CustomButton _infoButton = Ui.Secondary("ランク一覧", size: 28);
    readonly SceneObject _rewardItemObject = new("NextRewards");
    readonly ItemIconView[] _rewardItemIcons = [.. Enumerable.Range(0, RewardSlots).Select(static _ => new ItemIconView())];
    readonly Label _hp = Value();
    readonly Label _offense = Value();
    readonly Label _intellect = Value();
    readonly Label _critical = Value();
    readonly Label _criticalDamage = Value();
    readonly InfiniteScroll _missions = Ui.RecyclingList(12);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public MainDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _badge.Place.Pin(0, 1).Sized(176, 176).At(24, -28);
        var rewards = Ui.Row([.. _rewardItemIcons.Select(static icon => icon.Sized(88, 88).Object)]);
        rewards.Align = LayoutAlign.MiddleLeft;
        _rewardItemObject.Place.Pin(0, 1).Sized(680, 92).At(24, -264);
        _rewardItemObject.Put(
            Ui.Text(Type.Note, "つぎのランクで", TextAlign.MiddleLeft).Spot(8, 0, 190, 92),
            rewards.Spot(204, 0, 460, 92)
        );
        var rank = Ui.Card(
            _badge,
            Line("手札の まいすう", _handCount, 224, 24, 460),
            Line("はじめの コスト", _crossPower, 224, 72, 460),
            Line("レギュラーの まいすう", _regulerCount, 224, 120, 460),
            _infoButton.Spot(464, 184, 220, 68),
            _rewardItemObject
        );
        var status = Ui.Card(
            Ui.Text(Type.Heading, "みんなが 強くなる", TextAlign.MiddleLeft).Spot(32, 16, 640, 48),
            Line("HP", _hp, 32, 74, 310),
            Line("攻撃", _offense, 376, 74, 310),
            Line("回復", _intellect, 32, 124, 310),
            Line("クリティカル", _critical, 376, 124, 310),
            Line("クリティカルの ダメージ", _criticalDamage, 32, 174, 654)
        );
        _bonusPage.Place.Stretch(56, 168, 56, 136);
        _supportPage.Place.Stretch(56, 168, 56, 136);
        _bonusPage.Put(rank.Spot(0, 0, 720, 380), status.Spot(0, 404, 720, 240), _missions.Spot(760, 0, 752, 656));
        var tabs = Ui.Tabs(_bonusTab, _supportTab);
        Body(
            Ui.Dialog("コレクター", 1664, 968, Ui.Buttons(_closeButton))
                .Put(tabs.Spot(532, 50, 600, 66), _bonusPage, _supportPage.Put(SupportContent))
        );
        _supportTab.ValueObservable.Subscribe(isSupport => (_bonusPage.Active, _supportPage.Active) = (!isSupport, isSupport));
    }

    public SupportContentView SupportContent { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> onClickInfoButton => _infoButton.Clicked;

    static Label Value() => Ui.Text(Type.Number, "", TextAlign.MiddleRight);

    static SceneObject Line(string name, Label value, float x, float y, float width)
    {
        var line = new LayoutElement().Put(
            Ui.Text(Type.Small with { Size = 25, Color = Palette.Quiet }, name, TextAlign.MiddleLeft).Spot(0, 0, width - 120, 44),
            value.Spot(width - 130, 0, 130, 44)
        );
        return line.Spot(x, y, width, 44);
    }

    internal void PutBadge(Component badge)
    {
        _badge.Put(badge);
        badge.Place.Stretch();
    }

    /// <summary>The badge changes before the player's eyes.</summary>
    public async Task PlayRankUp()
    {
        this.PlaySound("levelup").Forget();
        var badge = _badge.Children[0].Get<CollectorRankIconView>()!;
        await badge.ScaleTo(1.35f, .3f).Unscaled().ToTask();
        await badge.ScaleTo(1, .25f).Unscaled().ToTask();
    }

    public void InitializeMissions(Action<MissionDTO> onClickInfo) =>
        _missions.Fill(ObjectTemplate.Of<MissionListItemPresenter>(), cell =>
            cell.Get<MissionListItemPresenter>()!.onClickInfo.Subscribe(onClickInfo)
        );

    public void UpdateMissions(IReadOnlyList<MissionDTO> missions) => _missions.UpdateItemData(missions);

    public void SetCollectorRank(CollectionBookDTO book, IReadOnlyList<(string AssetName, int Amount)> rewards)
    {
        var level = book.NowLevelMaster;
        _handCount.Text = $"{level?.MaxHoldCountInHand}";
        _crossPower.Text = $"{level?.InitialCost}";
        _regulerCount.Text = $"{level?.MaxRegularSealCount}";
        _rewardItemObject.Active = rewards.Count > 0;
        foreach (var (place, icon) in _rewardItemIcons.Index())
        {
            icon.Object.Active = place < rewards.Count;
            if (place < rewards.Count)
                icon.Initialize(rewards[place].AssetName, rewards[place].Amount, raycastTarget: false);
        }
    }

    public void SetStatusBonus(CollectionBookDTO book)
    {
        _hp.Text = CollectionTexts.Percent(book.Hp);
        _offense.Text = CollectionTexts.Percent(book.Offense);
        _intellect.Text = CollectionTexts.Percent(book.Intellect);
        _critical.Text = CollectionTexts.Percent(book.CriticalRatio);
        _criticalDamage.Text = CollectionTexts.Percent(book.CriticalDamageRatio);
    }
}
