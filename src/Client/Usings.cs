global using Tarvo.Kit;
// The game's own, built on those of the framework that bear the same names.
global using ButtonMode = Mirel.MVRP.Data.DialogData.ButtonMode;
global using DialogManager = Tarvo.Shared.DialogManager;
global using SceneManager = Tarvo.Shared.SceneManager;
global using Screenshot = Tarvo.Shared.Screenshot;
// Kinds of text are named on every screen; the runtime's own type of this name is written System.Type here.
global using Type = Tarvo.Kit.Type;
