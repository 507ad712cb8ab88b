/*
 * Reuses the general seal picker for the card by overriding SealCode, so that the choice is read
 * from and written to the selected slot in the profile model.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter.Shared;

/// <summary>Chooses the seal for the selected slot of the card.</summary>
public sealed class ProfileSealSelectDialogPresenter() : SealSelectDialogPresenter(new ProfileSealSelectDialogView(), SceneCodes.ItemList)
{
    [Inject]
    readonly ProfileDialogModel _profileDialogModel;

    protected override string SealCode
    {
        // Gives an empty code if no slot is selected.
        get => _profileDialogModel.SelectedProfileSeal?.ReservedSealCode ?? "";
        set => _profileDialogModel.SetSelectedSealCode(value);
    }
}
