using Tarvo.Model.Master;
using Tarvo.View;
using Tarvo.View.Loading;

namespace Tarvo.Presenter;

/// <summary>One tip: a random one while the game loads, or one after another in the list of tips.</summary>
public sealed class TipsPresenter : BasePresenter, ILoadingTips
{
    [Inject]
    readonly TipsMasterModel _tipsMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    readonly TipsView _view = new();
    IReadOnlyList<TipsMaster> _tipsList = [];

    /// <summary>The loading screen around it, if any.</summary>
    AssetLoaderView? _sheet;

    public TipsPresenter() => _view.Object.Add(this);

    /// <summary>Whether the tip is a picture rather than text.</summary>
    public bool IsPicture { get; private set; }

    void ILoadingTips.Show(string kindCode) => ShowWhileLoading(kindCode).Forget();

    async Task ShowWhileLoading(string kindCode)
    {
        _sheet = Object.GetInParents<AssetLoaderView>();
        if (await UpdateTips(-1, kindCode))
            _sheet?.ShowTips();
        else
            _sheet?.HideTips();
    }

    /// <param name="contentIndex">Negative for a random one.</param>
    /// <param name="kindCode">The code of the event that the player is entering.</param>
    public Task Initialize(int contentIndex, string kindCode) => UpdateTips(contentIndex, kindCode);

    /// <param name="roomBelowText">The room for the figures below the text.</param>
    public void InitializeTipsList(float roomBelowText = 0) =>
        (_tipsList, _view.RoomBelowText) = (_tipsMasterModel.WithInPeriodTipsMasters, roomBelowText);

    public Task UpdateContent(int contentIndex) => UpdateTips(contentIndex, "");

    /// <summary>Returns false if there is no tip to show.</summary>
    public async Task<bool> UpdateTips(int contentIndex, string kindCode)
    {
        var eventPicture = _eventMasterModel.GetEventTipsAssetName(kindCode);
        var tip = contentIndex < 0 ? _tipsMasterModel.GetTipsMaster(kindCode) : _tipsList.ElementAtOrDefault(contentIndex);
        if (tip is null && eventPicture is null)
            return false;
        var picture = eventPicture ?? tip!.AssetName;
        IsPicture = await HasPicture(picture, tip?.Content ?? "");
        if (IsPicture)
        {
            await _view.SetupImage(picture);
            _sheet?.MakeRoomForPicture();
        }
        else
            ShowText(tip!.Content);
        return true;
    }

    /// <summary>A tip whose picture isn't available yet is shown as text, if it has any.</summary>
    async Task<bool> HasPicture(string picture, string content) =>
        picture.Length > 0 && (content.Length == 0 || await _view.CheckAsset<Texture>(picture, Gone));

    void ShowText(string content)
    {
        var lines = _view.Lines(content);
        foreach (var (i, line) in _view.CreateMessageLines(lines.Count).Index())
            line.Get<MessageLineItemPresenter>()!.SetText(lines[i]);
        _view.SetupTextTip();
    }
}
