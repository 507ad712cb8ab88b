using Mirel.MVRP;
using Mirel.MVRP.Model;

namespace Tarvo.Shared;

public static class ToastExtensions
{
    extension(Utility)
    {
        /// <summary>Shows one line for a moment. Ignored while a toast with the same <paramref name="instanceId"/> is queued.</summary>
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
