/*
 * Carries a finished run to the result dialog: the play screen calls SetData just before showing
 * the dialog, whose presenter then reads the score and the earlier best.
 */
using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>The run that the server has just recorded.</summary>
public sealed class MiniGameResultDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<Presenter.MiniGameResultDialogPresenter>();

    public MiniGameCompleteDTO MiniGameCompleteDTO { get; private set; } = new();
    public long BeforeBestScore { get; private set; }

    public void SetData(MiniGameCompleteDTO dto, long beforeBestScore) => (MiniGameCompleteDTO, BeforeBestScore) = (dto, beforeBestScore);
}
