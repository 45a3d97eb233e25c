"""Makes a moving model of any person: one picture with all parts, and a text that tells how values bend them."""
