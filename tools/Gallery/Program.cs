using Gallery;

// Each page is a game of its own: --game chooses it, -captureShot saves it.
return Host.Run(args,
    new Game("text", Texts.Show),
    new Game("controls", Controls.Show),
    new Game("painting", Paintings.Show),
    new Game("windows", Windows.Show),
    new Game("shaders", Shading.Show),
    new Game("pieces", Pieces.Show),
    new Game("scenery", Pieces.ShowScenery));
