using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The state that the components of an open card share: the selected decoration, and the slots for seals.</summary>
public sealed class ProfileDialogModel : BaseModel
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    readonly Signal<ProfileDecorationDTO?> _selectedDecorationSubject = new();
    readonly List<ProfileSealDTO> _profileSeals = [];

    public Observable<ProfileDecorationDTO?> ChangeSelectedDecorationObservable => _selectedDecorationSubject;
    public IReadOnlyList<ProfileSealDTO> ProfileSeals => _profileSeals;

    /// <summary>The slot for which a seal is being chosen.</summary>
    public ProfileSealDTO? SelectedProfileSeal { get; private set; }

    public void OnNextSelectedDecorationSubject(ProfileDecorationDTO? decoration) => _selectedDecorationSubject.Send(decoration);

    /// <summary>Copies the values into this model's own slots. With a profile's records, the next card would overwrite them.</summary>
    public void SetProfileSeals(IEnumerable<ProfileSealDTO> seals)
    {
        foreach (var seal in seals)
        {
            if (_profileSeals.Find(held => held.Index == seal.Index) is not { } slot)
                _profileSeals.Add(slot = new ProfileSealDTO());
            slot.Update(seal);
        }
    }

    public void InitializeProfileSeals() => _profileSeals.ForEach(slot => SetSealMaster(slot, reserved: false));

    public void SetSealMaster(ProfileSealDTO slot, bool reserved)
    {
        var code = reserved ? slot.ReservedSealCode : slot.SealCode;
        slot.SetSealMaster(code.Length > 0 ? _sealMasterModel.GetSealMaster(code) : null, reserved);
    }

    public void SetSelectedSeal(ProfileSealDTO? slot) => SelectedProfileSeal = slot;

    /// <summary>Puts a seal into the selected slot. If it is in another slot, the two slots swap their seals.</summary>
    /// <param name="code">Empty for no seal.</param>
    public void SetSelectedSealCode(string code)
    {
        if (SelectedProfileSeal is not { } selected)
            return;
        if (code.Length > 0 && _profileSeals.Find(slot => slot != selected && slot.ReservedSealCode == code) is { } other)
            Reserve(other, selected.ReservedSealCode);
        Reserve(selected, code);
    }

    public void ResetSeals() => _profileSeals.ForEach(slot => Reserve(slot, slot.SealCode));

    public void ResetPosition() => _profileSeals.ForEach(static slot => slot.ResetPosition());

    void Reserve(ProfileSealDTO slot, string code)
    {
        slot.SetReservedSealCode(code);
        SetSealMaster(slot, reserved: true);
    }
}
