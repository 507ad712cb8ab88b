/*
 * Looks the managers up in the active scene at each call instead of keeping them. Both dialog
 * methods go through Show, which waits until the scene is ready, then shows, hides and returns the
 * button.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;

namespace Tarvo.Shared;

/// <summary>Uses the managers of the current scene, for work that outlives the screen on which it began.</summary>
public static class ActiveScene
{
    public static bool IsReady =>
        !Mirel.MVRP.SceneLoadingManager.IsLoading && Stage.Current.Scenes.Active.FindAny<DialogManager>() is not null;

    /// <summary>
    /// Doesn't wait for IsReady, so the active scene must already have its SceneManager.
    /// </summary>
    public static void LoadScene(SceneCodes screen) => Stage.Current.Scenes.Active.FindAny<SceneManager>()!.LoadScene(screen).Forget();

    /// <returns>Whether the player said yes.</returns>
    public static async Task<bool> Ask(SimpleMessageDialogData data) => (await Show(dialogs => dialogs.ShowSimpleMessage(data))).IsAdmit();

    public static Task<ButtonMode> ShowDialog(DialogData data, ObjectTemplate template) => Show(dialogs => dialogs.Show(data, template));

    static async Task<ButtonMode> Show(Func<DialogManager, Task<(SceneObject? Dialog, ButtonMode Button)>> show)
    {
        if (!IsReady)
            await Wait.Until(static () => IsReady);
        // Looked up only after the wait, and kept so that the manager that showed the dialog also
        // hides it.
        var dialogs = Stage.Current.Scenes.Active.FindAny<DialogManager>()!;
        var (dialog, button) = await show(dialogs);
        dialogs.Hide(dialog);
        return button;
    }
}
