using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists the saved formations below the one of now: to save, to name, to use and to throw away.</summary>
public sealed class PresetDialogPresenter : BaseDialogPresenter<PresetDialogView>
{
    const string LimitMessage = "プリセットが いっぱいです";
    const string SavedMessage = "いまの編成を 保存しました";
    const string PartyName = "[PARTY_NAME]";

    static readonly ObjectTemplate _detailDialog = ObjectTemplate.Of<PresetDetailDialogPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyPresetModel _partyPresetModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly InputDialogModel _inputDialogModel;

    [Inject]
    readonly DeckListDialogModel _deckListDialogModel;

    readonly SimpleMessageDialogData _deleteConfirmation = new()
    {
        TitleText = "確認",
        OriginMessage = $"「{PartyName}」を けしますか？",
        Buttons = ButtonMode.BUNDLE_YES_NO,
        YesButtonLabel = "けす",
        NoButtonLabel = "やめる",
    };
    readonly SimpleMessageDialogData _applyConfirmation = new()
    {
        TitleText = "確認",
        OriginMessage = $"いまの編成を\n「{PartyName}」に かえますか？",
        Buttons = ButtonMode.BUNDLE_YES_NO,
        YesButtonLabel = "かえる",
        NoButtonLabel = "やめる",
    };

    public PresetDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        _partyPresetModel.OnPartyPresetDicAddObservable.Subscribe(_ => SetPresetItem()).AddTo(this);
        _partyPresetModel.OnPartyPresetDicCountChangeObservable.Subscribe(_ => SetPresetRecordNum()).AddTo(this);
        _deckListDialogModel.CloseDeckListCommand.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        _view.PartyPresetToggleObservable.Subscribe(_view.ShowList);
        SetPresetItem();
    }

    /// <summary>The newest first.</summary>
    void SetPresetItem()
    {
        _view.ClearPresetItems();
        if (_partyModel.Party is { } party)
        {
            var current = _view.CreatePresetItem();
            current.Initialize(PartyPresetModel.CreateDummyPresetParty(party), null);
            current.DetailButtonObservable.Subscribe(e => DetailButton(e.Units, e.Preset));
            current.SaveButtonObservable.Subscribe(_ => SaveNewButton().Forget());
        }
        foreach (var preset in _partyPresetModel.PartyPresetDic.Values.OrderByDescending(static preset => preset.ID))
            CreatePresetItem(preset);
        if (_partyPresetModel.PartyPresetDic.Count == 0)
            _view.ShowNoPresets();
        _view.SetScrollPos(1);
        SetPresetRecordNum();
    }

    void SetPresetRecordNum() => _view.SetRecordNum(_partyPresetModel.PartyPresetDic.Count, PartyPresetModel.MAX_PARTY_RECORD);

    void CreatePresetItem(PartyPresetDTO preset)
    {
        var item = _view.CreatePresetItem();
        item.Initialize(preset, _sceneModel.QuestMaster);
        item.NameSetButtonObservable.Subscribe(e => NameSetButton(e.Preset, e.SetName));
        item.DestroyButtonObservable.Subscribe(DestroyButton);
        item.DetailButtonObservable.Subscribe(e => DetailButton(e.Units, e.Preset));
        item.SelectButtonObservable.Subscribe(e => SelectButton(e.Preset, e.Apply));
    }

    async Task SaveNewButton()
    {
        if (_partyPresetModel.PartyPresetDic.Count >= PartyPresetModel.MAX_PARTY_RECORD)
        {
            Utility.ShowToast(LimitMessage, Object.Id);
            return;
        }
        await _partyPresetModel.SetPartyPresets(_partyModel.Party!);
        Utility.ShowToast(SavedMessage, Object.Id);
    }

    void NameSetButton(PartyPresetDTO preset, Action<string> setName)
    {
        _inputDialogModel.Initialize(PartyPresetModel.MAX_PRESET_NAME_COUNT, preset.Name);
        ShowModelDialog(_inputDialogModel, () => Rename(preset, setName).Forget());
    }

    async Task Rename(PartyPresetDTO preset, Action<string> setName)
    {
        if (string.IsNullOrEmpty(_inputDialogModel.InputCharacter))
            return;
        await _partyPresetModel.UpdatePresetName(preset.ID, _inputDialogModel.InputCharacter);
        setName(preset.Name);
    }

    void DestroyButton(PartyPresetDTO preset) =>
        ShowSimpleDialog(About(_deleteConfirmation, preset), () => Delete(preset).Forget()).Forget();

    async Task Delete(PartyPresetDTO preset)
    {
        await _partyPresetModel.DeletePartyPreset(preset.ID);
        SetPresetItem();
    }

    void DetailButton(IReadOnlyDictionary<int, IReadOnlyList<UnitDTO>> units, PartyPresetDTO preset) =>
        ShowDialog(new PartyPresetDetailDialogData { UnitDic = units, PartyPreset = preset }, _detailDialog);

    void SelectButton(PartyPresetDTO preset, Action apply) =>
        ShowSimpleDialog(About(_applyConfirmation, preset), () => Apply(apply).Forget()).Forget();

    async Task Apply(Action apply)
    {
        apply();
        await _partyModel.SetParty(_sceneModel.QuestMaster?.Code ?? "");
        _partyModel.IsChangeAllParty = true;
        SetPresetItem();
    }

    static SimpleMessageDialogData About(SimpleMessageDialogData question, PartyPresetDTO preset)
    {
        question.MessageText = question.OriginMessage.Replace(PartyName, preset.Name ?? "", StringComparison.Ordinal);
        return question;
    }
}
