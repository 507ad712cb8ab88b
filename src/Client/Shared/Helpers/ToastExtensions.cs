using Mirel.MVRP;
using Mirel.MVRP.Model;

namespace Tarvo.Shared;

public static class ToastExtensions
{
    extension(Utility)
    {
        /// <summary>One line, shown for a moment. A view's second notice is left out while its first is there.</summary>
        public static void ShowToast(string message, int instanceId, float displayTime = .7f) =>
            StaticToastManager.ShowToast(
                StaticToastManager.ToastType.SingleTextInformation,
                [
                    new ToastModel
                    {
                        Description = message,
                        CallObjectID = instanceId,
                        DisplayTime = displayTime,
                    },
                ]
            );
    }
}
