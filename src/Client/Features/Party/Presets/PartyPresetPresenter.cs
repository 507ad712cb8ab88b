/*
 * Keeps the list in PartyPresetView in step with the saved presets and the current party, and
 * carries out what its rows ask for. Initialize subscribes to both models and draws the first
 * list, and SetPresetItem builds all rows anew after a save, a deletion or a change of the whole
 * party. The rows report their buttons through observables, some with a callback into the row, and
 * the methods below ask the player where needed before they call the models.
 */
using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists the current formation and the saved ones, which the player can rename, use and delete.</summary>
public sealed class PartyPresetPresenter : BasePresenter
{
    const string LimitMessage = "プリセットがいっぱいです";
    const string SavedMessage = "いまの編成を保存しました";
    /// <summary>
    /// Stands for the preset's name in the two questions until About puts in the real one.
    /// </summary>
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

    readonly PartyPresetView _view = new();
    /// <summary>
    /// All save buttons send through this one signal, so the half-second limit outlives the row
    /// that was clicked.
    /// </summary>
    readonly Signal _saveClicks = new();
    readonly SimpleMessageDialogData _deleteConfirmation = Questions.YesNo($"「{PartyName}」を消しますか？", "消す");
    readonly SimpleMessageDialogData _applyConfirmation = Questions.YesNo($"いまの編成を\n「{PartyName}」に変えますか？", "変える");

    public PartyPresetPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        // Replaced presets aren't handled here, because each row watches for its own.
        _partyPresetModel.OnPartyPresetDicAddObservable.Subscribe(_ => SetPresetItem()).AddTo(this);
        _partyPresetModel.OnPartyPresetDicCountChangeObservable.Subscribe(_ => SetPresetRecordNum()).AddTo(this);
        // The first value is skipped, since the list is drawn at the end of this method anyway.
        _partyModel.OnChangeAllPartyObservable.Skip(1).Subscribe(ChangeAllParty).AddTo(this);
        // Each save creates the list again, so a double click would hit the next button.
        _saveClicks.FirstOfEach(.5f).Subscribe(_ => SaveNewButton().Forget()).AddTo(this);
        SetPresetItem();
    }

    /// <summary>Updates the first row with the party, also when a refused save has restored it.</summary>
    void ChangeAllParty(bool changed)
    {
        if (changed)
            SetPresetItem();
    }

    /// <summary>The newest first.</summary>
    void SetPresetItem()
    {
        _view.ClearPresetItems();
        if (_partyModel.Party is { } party)
        {
            var current = _view.CreatePresetItem();
            // The current formation gets no quest, and only its detail and save buttons are wired.
            current.Initialize(PartyPresetModel.CreateDummyPresetParty(party), null);
            current.DetailButtonObservable.Subscribe(e => DetailButton(e.Units, e.Preset));
            current.SaveButtonObservable.Subscribe(_saveClicks.Send);
        }
        // Presets with the IDs 3, 7 and 5 are listed as 7, 5, 3.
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
        // The row needs the quest to know which units can't be used again when the formation is
        // applied.
        item.Initialize(preset, _sceneModel.QuestMaster);
        item.NameSetButtonObservable.Subscribe(e => NameSetButton(e.Preset, e.SetName));
        item.DestroyButtonObservable.Subscribe(DestroyButton);
        item.DetailButtonObservable.Subscribe(e => DetailButton(e.Units, e.Preset));
        item.SelectButtonObservable.Subscribe(e => SelectButton(e.Preset, e.Apply));
    }

    async Task SaveNewButton()
    {
        // A full list is refused here, before the model is called.
        if (_partyPresetModel.PartyPresetDic.Count >= PartyPresetModel.MAX_PARTY_RECORD)
        {
            Utility.ShowToast(LimitMessage, Object.Id);
            return;
        }
        // Only the current formation's row leads here, and it is made only when there is a party.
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
        // The server removes spaces at both ends.
        var name = _inputDialogModel.InputCharacter.Trim();
        // A name of nothing but spaces is empty after trimming, and the old one stays.
        if (name.Length == 0)
            return;
        await _partyPresetModel.UpdatePresetName(preset.ID, name);
        // Updates the label in the row that asked, without building the list again.
        setName(preset.Name);
    }

    void DestroyButton(PartyPresetDTO preset) =>
        ShowSimpleDialog(_deleteConfirmation.About(PartyName, preset.Name), () => Delete(preset).Forget()).Forget();

    async Task Delete(PartyPresetDTO preset)
    {
        await _partyPresetModel.DeletePartyPreset(preset.ID);
        // The subscriptions rebuild the list only for additions. For a removal they just update
        // the number, so the row has to go here.
        SetPresetItem();
    }

    void DetailButton(IReadOnlyDictionary<int, IReadOnlyList<UnitDTO>> units, PartyPresetDTO preset) =>
        ShowDialog(new PartyPresetDetailDialogData { UnitDic = units, PartyPreset = preset }, _detailDialog);

    void SelectButton(PartyPresetDTO preset, Action apply) =>
        ShowSimpleDialog(_applyConfirmation.About(PartyName, preset.Name), () => Apply(apply).Forget()).Forget();

    async Task Apply(Action apply)
    {
        // The order matters: first the formation is copied into the edited party, then that party
        // is saved, and only then is the change announced. If saving throws, the flag isn't set.
        apply();
        await _partyModel.SetParty(_sceneModel.QuestMaster?.Code ?? "");
        _partyModel.IsChangeAllParty = true;
    }
}
