/*
 * Opens its dialog by type alone, as it adds no data.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class GachaCharaDetailDialogData : DialogData;
