using System.Numerics;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The seals on the home screen, each in a slot of its own.</summary>
partial class HomeModel
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    readonly ReactiveProperty<bool> _isVisibleSealSetting = new(false);
    readonly ReactiveProperty<HomeSealDTO?> _selectedHomeSeal = new(null);
    List<HomeSealDTO> _homeSeals = [];
    bool _isRandomSaved;

    public IReadOnlyList<HomeSealDTO> HomeSeals => _homeSeals;

    /// <summary>The slot whose seal's unit walks around next to it.</summary>
    public HomeSealDTO? HomeSealAutoSelectedForSDDisplay { get; private set; }

    /// <summary>The slot being edited.</summary>
    public HomeSealDTO? SelectedHomeSeal => _selectedHomeSeal.Value;
    public Observable<HomeSealDTO?> SelectedHomeSealObservable => _selectedHomeSeal;
    public bool IsVisibleSealSetting => _isVisibleSealSetting.Value;
    public Observable<bool> IsVisibleSealSettingObservable => _isVisibleSealSetting;

    /// <summary>Whether the game chooses the seals, at random each time they are shown.</summary>
    public bool IsRandomSeal => HomeSetting.IsRandomSeal;

    /// <summary>Whether the player has made changes that aren't saved yet.</summary>
    public bool IsSealSettingChanged =>
        IsRandomSeal != _isRandomSaved
        || _homeSeals.Exists(seal =>
            seal.ReservedPosition != new Vector2(seal.XPos, seal.YPos) || (!IsRandomSeal && seal.ReservedSealCode != seal.SealCode)
        );

    /// <summary>Checked once per frame.</summary>
    public Observable<bool> IsRandomSealObservable => Watch.Value(() => IsRandomSeal);

    /// <summary>Leaves slots alone that aren't in the list.</summary>
    public void SetHomeSeals(IReadOnlyList<HomeSealDTO> homeSeals)
    {
        foreach (var seal in homeSeals)
            if (_homeSeals.Find(held => held.Index == seal.Index) is { } held)
                held.Update(seal);
            else
                _homeSeals.Add(seal);
    }

    /// <summary>Attaches the master rows, and discards unsaved changes.</summary>
    public void SetSealMasters() => _homeSeals.ForEach(seal => SetMaster(seal, false));

    /// <param name="reserved">Whether to use the seal being tried out rather than the saved one.</param>
    public void SetMaster(HomeSealDTO homeSeal, bool reserved)
    {
        var code = reserved ? homeSeal.ReservedSealCode : homeSeal.SealCode;
        var seal = _sealMasterModel.GetSealMaster(code);
        var hasFigure = seal is not null && _sealModel.GetSealByCode(code) is { HasUnitSD: true };
        homeSeal.SetMaster(seal, hasFigure ? _unitMasterModel.GetUnitMaster(seal!.UnitCode) : null, reserved);
    }

    public void SetSelectedSeal(HomeSealDTO? homeSeal) => _selectedHomeSeal.Value = homeSeal;

    /// <summary>Puts a seal into the selected slot. If it is already in another slot, the two seals change places.</summary>
    public void SetSealCodeToHomeSeal(string code)
    {
        if (SelectedHomeSeal is not { } selected)
            return;
        if (code.Length > 0 && _homeSeals.Find(seal => seal.ReservedSealCode == code) is { } other)
            Reserve(other, selected.ReservedSealCode);
        Reserve(selected, code);
    }

    public void SetIsRandomSeal(bool isRandom)
    {
        if (isRandom)
        {
            string[] codes = [.. _sealModel.Seals.Select(seal => seal.SealCode)];
            GameRandom.Source.Shuffle(codes);
            foreach (var (index, seal) in _homeSeals.Index())
                Reserve(seal, codes.ElementAtOrDefault(index) ?? "");
        }
        else
            ResetSeal();
        HomeSetting.SetIsRandomSeal(isRandom);
    }

    public void ClearSeal() => _homeSeals.ForEach(seal => Reserve(seal, ""));

    public void ResetSeal() => _homeSeals.ForEach(seal => Reserve(seal, seal.SealCode));

    public void ResetPosition() => _homeSeals.ForEach(seal => seal.ResetPosition());

    /// <summary>Restores the saved setting.</summary>
    public void DropSealSetting()
    {
        SetIsRandomSeal(_isRandomSaved);
        foreach (var seal in _homeSeals)
        {
            seal.SetReservePosition(seal.XPos, seal.YPos, 0);
            seal.IsResetPosition = true;
        }
    }

    public void SetVisibleSealSetting(bool isVisible) => _isVisibleSealSetting.Value = isVisible;

    public void RandomizeHomeSealForSDDisplay()
    {
        List<HomeSealDTO> candidates = [.. _homeSeals.Where(seal => seal.UnitMaster is not null)];
        HomeSealAutoSelectedForSDDisplay = candidates.Count == 0 ? null : candidates[GameRandom.Next(candidates.Count)];
    }

    /// <summary>Saves the changes. If the server refuses, they stay as unsaved changes.</summary>
    public async Task SaveSealSetting()
    {
        var answer = await new HomeProxy(this).UpdateSeals(_homeSeals, IsRandomSeal);
        string[] drawn = IsRandomSeal ? [.. _homeSeals.Select(seal => seal.ReservedSealCode)] : [];
        // Random seals are only displayed. The player's own choice is kept for later.
        if (IsRandomSeal)
            ResetSeal();
        _homeSeals.ForEach(seal => seal.PreSave());
        _isRandomSaved = IsRandomSeal;
        SetHomeSeals(answer.HomeSeals);
        SetSealMasters();
        foreach (var (seal, code) in _homeSeals.Zip(drawn))
            Reserve(seal, code);
        RandomizeHomeSealForSDDisplay();
    }

    void Reserve(HomeSealDTO homeSeal, string code)
    {
        homeSeal.SetReservedSealCode(code);
        SetMaster(homeSeal, true);
    }
}
