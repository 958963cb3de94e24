using Game.Build;

// Builds the whole game into out/game. With --check it only tells whether a source has changed since: every start of the game asks that.
if (args is ["--check"])
    return Sources.ChangedSince(GameBuild.Stamp) ? 1 : 0;
return GameBuild.Run() ? 0 : 1;
