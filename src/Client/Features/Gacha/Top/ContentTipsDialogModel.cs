using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The numbered help pages for one feature, such as a gacha. Set them right before the dialog is opened.</summary>
public sealed class ContentTipsDialogModel : DialogModel
{
    public ContentTipsDialogModel() => DialogPrefab = ObjectTemplate.Of<ContentTipsDialogPresenter>();

    public string KindCode { get; private set; } = "";
    public int TipsCount { get; private set; }

    public void SetData(string kindCode, int tipsCount) => (KindCode, TipsCount) = (kindCode, tipsCount);
}
