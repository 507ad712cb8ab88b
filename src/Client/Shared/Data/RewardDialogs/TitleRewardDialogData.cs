/*
 * Carries one title to a dialog; an object initializer that omits it doesn't compile.
 */
using Mirel.MVRP.Data;
using SkiaSharp;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class TitleRewardDialogData : DialogData
{
    public required TitleDTO Title { get; set; }
}
