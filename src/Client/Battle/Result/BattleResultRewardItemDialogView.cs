using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>Rewards fall onto the paper, one after the other.</summary>
public sealed class BattleResultRewardItemDialogView : DialogView
{
    const int WaitMilliSec = 350;
    const int WaitAllItemDisplayMilliSec = 700;
    const float Cell = 150;
    const int LongestName = 15;

    readonly CustomButton _closeButton = Ui.Primary("つぎへ", size: 54);
    readonly GridGroup _itemsParent = Ui.Grid(5, Cell, 206, 18);
    readonly CustomScrollRect _scrollRect;
    readonly Label _none = Ui.Text(Type.Question, "こんかいは なにも ありませんでした。");
    readonly AudioSource _audioSource = new();
    readonly List<Component> _cells = [];
    CancellationTokenSource? _cancellationTokenSource;
    AudioClip? _sound;
    int _showCompletedNum;

    public BattleResultRewardItemDialogView()
    {
        _itemsParent.Padding = new(12, 12, 34, 10);
        _scrollRect = Ui.Scroll(_itemsParent);
        _scrollRect.Place.Stretch(40, 48, 44, 64);
        _none.Place.Stretch(48, 48, 48, 64);
        var body = Ui.Layer(
            "Rewards",
            Ui.Panel("手に入れたもの").Put(_scrollRect, _none).OnScreen(940, 96, 948, 754, LayoutAlign.MiddleRight),
            _closeButton.OnScreen(1272, 904, 616, 144, LayoutAlign.LowerRight)
        );
        this.With(_audioSource);
        Body(body);
    }

    public Observable<Unit> onClick_CloseButton => _closeButton.Clicked;
    public bool IsComplete => _showCompletedNum >= _cells.Count;

    public void Show(IReadOnlyList<(RewardItem2DTO Reward, bool IsCampaignTarget)> rewards)
    {
        _none.Object.Active = rewards.Count == 0;
        foreach (var (reward, isCampaignTarget) in rewards)
        {
            var cell = CellOf(reward, isCampaignTarget);
            cell.With(new CanvasGroup { Alpha = 0 });
            _cells.Add(cell);
            _itemsParent.Put(cell);
        }
        ShowItems(Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    async Task ShowItems(CancellationToken token)
    {
        _sound = await LoadAudioAsset("se_coin");
        await Wait.Delay(250, unscaled: true, token: token);
        foreach (var cell in _cells)
        {
            _ = cell.Fall();
            _audioSource.PlayOneShot(_sound);
            _showCompletedNum++;
            await Wait.Delay(WaitMilliSec, unscaled: true, token: token);
        }
    }

    /// <summary>Who is in a hurry sees everything at once, for a moment.</summary>
    public async Task AllShowItem()
    {
        _cancellationTokenSource?.Cancel();
        if (IsComplete)
            return;
        foreach (var cell in _cells.Skip(_showCompletedNum))
            _ = cell.Fall();
        _showCompletedNum = _cells.Count;
        await Wait.Delay(WaitAllItemDisplayMilliSec, unscaled: true, token: Gone);
    }

    Component CellOf(RewardItem2DTO reward, bool isCampaignTarget)
    {
        var main = reward.MainIcon;
        var (address, rarity, name) =
            main.UnitMaster is { } unit ? (unit.IconName, unit.Rarity, unit.Name)
            : main.SealMaster is { } seal ? (seal.ThumbnailName, seal.Rarity, seal.Name)
            : main.ItemMaster is { } item ? (item.AssetName, item.Rarity, item.Name)
            : ("", 0, "");
        var icon = new IconFrame(null, (Rarity)Math.Clamp(rarity, 0, 3)) { LabelText = $"×{main.Quantity:N0}" };
        icon.PictureImage.Enabled = address.Length > 0;
        if (address.Length > 0)
            SetImage(icon.PictureImage, address).Forget();
        icon.Place.Pin(.5f, 1).Sized(Cell - 14, Cell - 14);
        var style = Type.Note with { Size = 20, Wrap = true, LineSpacing = 4, Color = isCampaignTarget ? Palette.CoralDeep : Palette.Plum };
        var label = Ui.Text(style, name.Length > LongestName ? name[..(LongestName - 1)] + "…" : name);
        label.Place.Pin(.5f, 0).At(0, 6).Sized(Cell + 10, 54);
        var ribbon = Ui.Badge(
            reward.Kind switch
            {
                RewardItem2DTO.DropKind.FirstReward => "初クリア",
                RewardItem2DTO.DropKind.MissionReward => $"お題{reward.Index + 1}",
                RewardItem2DTO.DropKind.PerkExchangeReward => "交換",
                RewardItem2DTO.DropKind.Bonus => "ボーナス",
                _ => main.IsNew ? "NEW" : "",
            }
        );
        ribbon.Place.Pin(.5f, 1).At(0, 12);
        return new CellView().Put(icon, label, ribbon);
    }

    /// <summary>One reward.</summary>
    sealed class CellView : Component;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _cancellationTokenSource?.Cancel();
    }
}
