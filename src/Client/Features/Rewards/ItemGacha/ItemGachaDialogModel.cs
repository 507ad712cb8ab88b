using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model;

/// <summary>A draw in a dialog, without the gacha screen.</summary>
public sealed class ItemGachaDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<ItemGachaDialogPresenter>();
    public string GachaMasterCode { get; private set; } = "";

    public void SetGachaMasterCode(string code) => GachaMasterCode = code;
}
