global using Tarvo.Kit;
// Kinds of text are named on every screen; the runtime's own type of this name is written System.Type here.
global using Type = Tarvo.Kit.Type;
